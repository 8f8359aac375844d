/*
 * Puts the fact that `startFact` gives for a list into a sentence, with its figure set in as an
 * element.
 */
import { useServerTime } from '../../services/time/clock.ts';
import { useText } from '../../ui/text/useText.tsx';
import type { Contest } from '../contest.ts';
import { startFact } from '../rules/cardFacts.ts';
import { FigureText } from './FigureText.tsx';

/** What a contest waits for: its start, or more players. */
export function WaitingStatusLine({ contest }: { contest: Contest }) {
  const say = useText();
  const start = useServerTime((now) => startFact(contest, 'list', now));
  // No fact shows nothing; a fact without a figure is a complete sentence by itself.
  if (!start?.figure) return start && say(...start.label);
  return say(...start.label, <FigureText contest={contest} figure={start.figure} />);
}
