import { DailyRewardWalletCard } from '../rewards/DailyRewardWalletCard.tsx';
import WalletTab from '../wallet/balance/WalletTab.tsx';

/** The player's money, and what waits to become a part of it. */
export default function AccountTab() {
  return <WalletTab offer={<DailyRewardWalletCard />} />;
}
