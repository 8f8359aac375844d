import { useContainer } from '../../container/react.ts';
import type { MIMOState, RMGTransaction } from '../../models/wallet.ts';
import { classes } from '../../ui/classes.ts';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { showMIMOStatusSheet } from '../withdrawal/showMIMOStatusSheet.tsx';
import css from './TransactionStatusLine.module.css';
import { asPayout } from './transactionFacts.ts';

interface StatusLook {
  readonly color: string | undefined;
  readonly sign?: PictureName;
  /** More can be read about it. */
  readonly isExplained?: boolean;
}

/** No other status is shown. */
const LOOKS = {
  success: { color: text.green },
  processing: { color: text.amber, sign: 'svgs/in_progress.svg' },
  review: { color: text.amber, sign: 'svgs/in_review.svg', isExplained: true },
  rejected: { color: text.red, sign: 'svgs/ban.svg', isExplained: true },
} as const satisfies Partial<Record<MIMOState, StatusLook>>;

const hasLook = (status: MIMOState | null): status is keyof typeof LOOKS =>
  status !== null && status in LOOKS;

/** How far money on its way has come. */
export function TransactionStatusLine({ transaction }: { transaction: RMGTransaction }) {
  const say = useText();
  const container = useContainer();
  const { status } = transaction;
  if (!hasLook(status)) return null;
  const { color, sign, isExplained }: StatusLook = LOOKS[status];
  const look = classes(css.line, color);
  const line = (
    <>
      {sign && <Picture name={sign} className={css.sign} />}
      {say(`transactionHistory.payoutState.${status}`)}
    </>
  );
  if (!isExplained) return <span className={look}>{line}</span>;
  return (
    <TrackedTapArea
      hasText
      button="rejectedTransactionInfoTapped"
      className={look}
      onTap={() => showMIMOStatusSheet(container, asPayout(transaction, status))}
    >
      {line}
      <Glyph name="info" className={css.info} />
    </TrackedTapArea>
  );
}
