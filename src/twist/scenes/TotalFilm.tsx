import { Board } from '../../ui/boards/Board.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { WalletBalanceChip } from '../lists/WalletBalanceChip.tsx';
import { Party } from './Party.tsx';
import { type ResultFilmProps, ResultStage } from './ResultStage.tsx';
import css from './TotalFilm.module.css';
import { totalScene } from './totalScene.ts';
import { useScene } from './useScene.ts';

const notes = ['note1', 'note2', 'note3'] as const;

/** All that the player has won, on its way into the wallet. */
export function TotalFilm({ own, time }: ResultFilmProps) {
  const say = useText();
  const { stage, part } = useScene(totalScene, time);
  return (
    <ResultStage
      {...{ own, stage, part }}
      player="cheer"
      words={say('twist.youWon')}
      behind={<Party part={part} />}
    >
      <div className={css.prize}>
        <Board className={css.board}>
          <p className={text.soft}>{say('twist.totalWinnings')}</p>
          <Money amount={own.total} size="prize" className={text.green} />
        </Board>
        {notes.map((note) => (
          <span key={note} {...part(note)} className={css.note}>
            <Picture name="things/note.svg" className={css.paper} />
          </span>
        ))}
      </div>
      <div {...part('wallet')} className={css.wallet}>
        <WalletBalanceChip />
      </div>
    </ResultStage>
  );
}
