import type { Writer } from '../../container/ref.ts';
import { showAppBottomSheet } from '../../ui/layers/sheets.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { KycForm } from './KycForm.tsx';
import { kycNeededNotifierProvider } from './kycForm.ts';
import css from './showCompleteKycSheet.module.css';

/** The form over the page. `showOutcome`: it was sent, and the identity page can tell what came of it. */
export function showCompleteKycSheet(ref: Writer, showOutcome: () => void): Promise<void> {
  ref.notifier(kycNeededNotifierProvider).state = 'none';
  return showAppBottomSheet(ref, (sheet) => {
    const close = () => {
      sheet.close();
      showOutcome();
    };
    return <CompleteKycSheet onSent={close} />;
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
