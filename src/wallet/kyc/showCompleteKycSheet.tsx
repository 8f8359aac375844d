import type { Ref } from '../../container/ref.ts';
import { navigationProvider } from '../../navigation/navigation.ts';
import { showAppBottomSheet } from '../../ui/layers/sheets.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { KycForm } from './KycForm.tsx';
import { kycNeededNotifierProvider } from './kycForm.ts';
import css from './showCompleteKycSheet.module.css';

/** The form over the page. What comes of it is shown on the identity page. */
export function showCompleteKycSheet(ref: Pick<Ref, 'read' | 'notifier'>): Promise<void> {
  ref.notifier(kycNeededNotifierProvider).state = 'none';
  return showAppBottomSheet(ref, (sheet) => {
    const showOutcome = () => {
      sheet.close();
      const navigation = ref.read(navigationProvider);
      // The sheet may have been closed, and something else opened, before the answer came.
      if (navigation.isOnTop('home')) navigation.go('kycPro', { homeScreenTab: 'wallet' });
    };
    return <CompleteKycSheet onSent={showOutcome} />;
  });
}

function CompleteKycSheet({ onSent }: { onSent: () => void }) {
  const say = useText();
  return (
    <div className={css.sheet}>
      <p className={text.bold}>{say('completeKYC')}</p>
      <KycForm onSent={onSent} />
    </div>
  );
}
