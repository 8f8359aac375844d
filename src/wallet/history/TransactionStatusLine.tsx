import { useContainer } from '../../container/react.ts';
import type { MIMOState, RMGTransaction } from '../../models/wallet.ts';
import { classes } from '../../ui/classes.ts';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { showMIMOStatusSheet } from '../withdrawal/showMIMOStatusSheet.tsx';
import css from './TransactionStatusLine.module.css';
import { asPayout } from './transactionFacts.ts';

interface StatusWords {
  readonly words: string;
  readonly color: string | undefined;
  readonly sign?: PictureName;
  /** More can be read about it. */
  readonly isExplained?: boolean;
}

/** The others have nothing to say beside the amount. */
const STATUSES: Readonly<Partial<Record<MIMOState, StatusWords>>> = {
  success: { words: 'Completed', color: text.green },
  processing: { words: 'In Progress', color: text.amber, sign: 'svgs/in_progress.svg' },
  review: { words: 'In Review', color: text.amber, sign: 'svgs/in_review.svg', isExplained: true },
  rejected: { words: 'Rejected', color: text.red, sign: 'svgs/ban.svg', isExplained: true },
};

/** How far money on its way has come. */
export function TransactionStatusLine({ transaction }: { transaction: RMGTransaction }) {
  const container = useContainer();
  const { status } = transaction;
  const told = status && STATUSES[status];
  if (!told) return null;
  const look = classes(css.line, told.color);
  const line = (
    <>
      {told.sign && <Picture name={told.sign} className={css.sign} />}
      {told.words}
    </>
  );
  if (!told.isExplained) return <span className={look}>{line}</span>;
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
