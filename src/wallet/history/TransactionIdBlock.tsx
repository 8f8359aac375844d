import { useContainer } from '../../container/react.ts';
import { copyText } from '../../services/phone/clipboard.ts';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { showMessage } from '../../ui/layers/messages.ts';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { useText } from '../../ui/text/useText.tsx';
import css from './TransactionIdBlock.module.css';

/** What support asks for. A tap copies it. */
export function TransactionIdBlock({ id }: { id: string }) {
  const say = useText();
  const container = useContainer();
  const copy = async () => {
    if (await copyText(container, id)) showMessage(container, say.plain('transactionHistory.idCopied'));
  };
  return (
    <TrackedTapArea hasText button="copyTransactionId" onTap={copy} className={css.block}>
      <span className={css.label}>
        {say('transactionHistory.transactionId')} <Glyph name="copy" className={css.sign} />
      </span>
      <span className={css.id}>{id}</span>
    </TrackedTapArea>
  );
}
