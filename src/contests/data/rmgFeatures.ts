import { GameTitle } from '../../models/contestConfig.ts';
import { flag, inside, keyed, maybe, or, text } from '../../models/kit/kinds.ts';
import { readableItems } from '../../models/kit/leftOut.ts';
import { type RecordOf, record } from '../../models/kit/record.ts';
import { time } from '../../models/kit/time.ts';

/** When contests for money are open, and what is said while they are not. */
export type RMGFeatures = RecordOf<typeof RMGFeatures>;
export const RMGFeatures = record('RMGFeatures', () => ({
  openFrom: time,
  openTill: time,
  /** This decides, not the two times. */
  isOpen: flag,
  closedMessage: or(text, ''),
  parallelContestJoiningDisabledMessage: or(text, ''),
  gameTitles: keyed('eligibleGameTitleIDs', or(readableItems(GameTitle), [])),
  pausedAt: maybe(time),
  resumedAt: maybe(time),
}));

export const readRMGFeatures = inside('rmg', RMGFeatures).read;

/** What is assumed until the server has answered: play is open. */
export function openWindow(now: number): RMGFeatures {
  const openFrom = Temporal.Instant.fromEpochMilliseconds(now).toZonedDateTimeISO('UTC');
  return RMGFeatures({ openFrom, openTill: openFrom.add({ hours: 2 }), isOpen: true });
}
