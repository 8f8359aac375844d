import { CountdownText } from '../ui/text/CountdownText.tsx';
import { useText } from '../ui/text/useText.tsx';
import type { TwistTournament } from './records.ts';

/** When a tournament begins, or how many players it still needs. */
export function ShowStart({ tournament }: { readonly tournament: TwistTournament }) {
  const say = useText();
  const { scheduledStartsAt, playerCount, config } = tournament;
  if (scheduledStartsAt !== null) {
    return (
      <CountdownText target={scheduledStartsAt} over={say('twist.startsSoon')}>
        {(left) => say('twist.startsIn', <b>{left}</b>)}
      </CountdownText>
    );
  }
  const missing = config.minPlayersToStart - playerCount;
  if (missing <= 0) return say('twist.startsSoon');
  return missing === 1 ? say('twist.waitingForOne') : say('twist.waitingFor', missing);
}
