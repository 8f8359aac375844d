/*
 * Fills the wallet tab with the daily reward card and the organiser's earnings card. Pulling the
 * tab down also invalidates the notifier of created private contests.
 */
import { useContainer } from '../container/react.ts';
import { privateContestCreatedNotifierProvider } from '../custom/data/privateContests.ts';
import { OrganiserEarningsCard } from '../custom/earnings/OrganiserEarningsCard.tsx';
import { DailyRewardWalletCard } from '../rewards/DailyRewardWalletCard.tsx';
import type { PictureName } from '../ui/pictures/Picture.tsx';
import WalletTab from '../wallet/balance/WalletTab.tsx';

/**
 * loadTab reads this export by its name and prepares the pictures as soon as the code has arrived.
 */
export const firstPictures: readonly PictureName[] = ['places/wallet.webp', 'rewards/bonus_coin.webp'];

/** The wallet with the cards that other features add to it. */
export default function AccountTab() {
  const container = useContainer();
  return (
    <WalletTab
      offer={<DailyRewardWalletCard />}
      more={<OrganiserEarningsCard />}
      onPull={() => container.invalidate(privateContestCreatedNotifierProvider)}
    />
  );
}
