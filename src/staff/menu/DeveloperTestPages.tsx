import type { ReactNode } from 'react';
import { useNotifier, useProvider } from '../../container/react.ts';
import { type Navigation, useNavigation } from '../../navigation/navigation.ts';
import { DailyLoginRewardDesc } from '../../rewards/dailyRewards.ts';
import EarnTab from '../../rewards/tab/EarnTab.tsx';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { fromRupees } from '../../value/paise.ts';
import { juspayPaymentNotifierProvider } from '../../wallet/payment/juspayPayment.ts';
import { isPayBusyProvider } from '../../wallet/payment/paymentFlags.ts';
import { useTransactionStatus } from '../../wallet/payment/useTransactionStatus.tsx';
import { AppVersions } from '../AppVersions.tsx';
import { StaffPage } from '../StaffPage.tsx';
import { DeveloperTestPageEntry } from './DeveloperTestPageEntry.tsx';
import { DeviceInfoPage } from './DeviceInfoPage.tsx';
import { SampleTournament } from './SampleTournament.tsx';
import css from './tool.module.css';

const SAMPLE_REWARD = DailyLoginRewardDesc({
  day: 3,
  data: { rmg_rupees: 50, walletType: 'bonus' },
  type: 'rmg_rupees',
  milestone: 'week',
});

const view = (title: string, content: ReactNode) => (navigation: Navigation) =>
  navigation.pushView(() => <StaffPage title={title}>{content}</StaffPage>);

/** Shows the signed-in player's name among those of others. */
const PLAYGROUND = 'Playground';

/** Parts of the app that can be tried out alone. */
const ENTRIES: readonly (readonly [title: string, open: (navigation: Navigation) => unknown])[] = [
  ['Download APK', view('Download APK', <AppVersions />)],
  ['Juspay Payment', view('Juspay Payment', <QuickPaySheet />)],
  ['UI Test', (navigation) => navigation.pushView(() => <DeviceInfoPage />)],
  [PLAYGROUND, view(PLAYGROUND, <SampleTournament />)],
  ['DailyRewards v2', view('DailyRewards v2', <EarnTab />)],
  [
    'RewardCrowning',
    (navigation) => navigation.push('dailyRewardsCrowning', {}, { dailyReward: SAMPLE_REWARD }),
  ],
  ['Vero Rodur', (navigation) => navigation.push('veroRodurBoard')],
];

export function DeveloperTestPages() {
  const navigation = useNavigation();
  const isSignedIn = useProvider(currentUserStateNotifierProvider, (user) => user !== null);
  const entries = ENTRIES.filter(([title]) => isSignedIn || title !== PLAYGROUND);
  return (
    <div>
      {entries.map(([title, open]) => (
        <DeveloperTestPageEntry key={title} title={title} onTap={() => open(navigation)} />
      ))}
    </div>
  );
}

const OWNER = 'developerMenu';

/** Pays five rupees in the same way as any deposit. */
function QuickPaySheet() {
  const payment = useNotifier(juspayPaymentNotifierProvider);
  const isPayBusy = useProvider(isPayBusyProvider);
  useTransactionStatus(OWNER);
  const pay = () => payment.createOrder({ owner: OWNER, amount: fromRupees(5) });
  return (
    <div className={css.tool}>
      <OutlinedButton width="wide" busy={isPayBusy} onTap={pay}>
        Pay
      </OutlinedButton>
    </div>
  );
}
