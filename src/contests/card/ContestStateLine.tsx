/*
 * Tells a contest's progress in one line: the status banner if the view has one, else a sentence
 * about the start, chosen by the first condition that fits.
 */
import { useText } from '../../ui/text/useText.tsx';
import type { Contest } from '../contest.ts';
import { contestView } from '../rules/contestView.ts';
import { missingPlayers } from '../rules/missingPlayers.ts';
import { ContestStatusBanner } from './ContestStatusBanner.tsx';
import { StartTime } from './StartTime.tsx';

/** How far a contest is, in one line. */
export const ContestStateLine = ({ contest }: { contest: Contest }) =>
  contestView(contest).banner ? <ContestStatusBanner contest={contest} /> : <StartLine contest={contest} />;

/** What it waits for before it has begun. */
function StartLine({ contest }: { contest: Contest }) {
  const say = useText();
  if (contest.state === 'paused') return say('contest.paused');
  if (contest.startsAt) return say('contest.lineStartsAt', <StartTime startsAt={contest.startsAt} />);
  const missing = missingPlayers(contest, 'start');
  // The number of missing players is told only to those who have joined, and only from 1 upwards.
  // Everyone else reads the general line about looking for players.
  if (!contest.entry || missing < 1) return say('contest.looking');
  return say('contest.waiting', missing);
}
