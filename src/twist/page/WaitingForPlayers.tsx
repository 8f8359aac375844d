/*
 * Says in the head how many players are in out of how many may be, and puts ShowStart on a board
 * below. With a playerCount of 12 and a maxPlayers of 50, the text gets 12 and 50, in that order.
 */
import { Board } from '../../ui/boards/Board.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { ShowStart } from '../ShowStart.tsx';
import { StagePage } from '../stage/StagePage.tsx';
import type { PhaseProps } from './phase.ts';

/** Who is in, and who or what is awaited. */
export function WaitingForPlayers({ state: { tournament } }: PhaseProps<'waitingForPlayers'>) {
  const say = useText();
  const { playerCount, config } = tournament;
  return (
    <StagePage title={say('twist.playersIn', playerCount, config.maxPlayers)}>
      <Board roomy>
        <ShowStart show={tournament} className={text.head} />
      </Board>
    </StagePage>
  );
}
