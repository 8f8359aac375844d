import type { Machine, RunnerEvent, Step } from '../../api/machine.ts';
import { list, maybe, or, text, whole } from '../../models/kit/kinds.ts';
import { type RecordOf, record } from '../../models/kit/record.ts';

/** An unanswered upload is sent again after this time. */
export const RESEND_AFTER_MS = 3000;

/** What an answer, or several in a row, have done to the points of a round. */
export type ScoreChange = RecordOf<typeof ScoreChange>;
export const ScoreChange = record('ScoreChange', () => ({
  round: whole,
  points: whole,
  /** Microseconds of tournament time. The server counts each time once. */
  at: whole,
}));

/** Why the server takes no points of this phone in a round, in its words. */
const Refusal = record('Refusal', () => ({ round: whole, words: text }));

/** Stored at each change, so that a reload neither loses nor doubles a point. */
export const StoredUploads = record('StoredUploads', () => ({
  /** Changes that are not in an upload yet. */
  waiting: list(ScoreChange),
  /** The upload that is being sent. It must not change, or the server could count a part of it twice. */
  upload: maybe(ScoreChange),
  /** Counted changes of the last round played. The board may not show them yet. */
  counted: list(ScoreChange),
  /** Changes that arrived after the end of their round. They do not count. */
  tooLate: list(ScoreChange),
  /** At most one of each round. It goes when points count after all. */
  refusals: list(Refusal),
  /** The time of the last change. Each new one gets a later time. */
  lastAt: or(whole, 0),
  /** How many puzzles the player has seen, so that a reload does not show them again. */
  puzzlesShown: or(whole, 0),
  /** The round of those puzzles. */
  round: or(whole, 0),
}));

export interface Uploads extends RecordOf<typeof StoredUploads> {
  readonly sentAtMs?: number | undefined;
  readonly asked?: undefined;
}

export type UploadEvent =
  /** The state is what was stored before the page was opened. */
  | { readonly kind: 'restored' }
  | { readonly kind: 'shown'; readonly round: number; readonly puzzles: number }
  /** The next puzzle may be in sight with the answer to the last one. */
  | { readonly kind: 'scored'; readonly change: ScoreChange; readonly puzzles: number }
  /** The server has counted the upload of that time, now or before. */
  | { readonly kind: 'counted'; readonly at: number }
  /** The upload does not count, or there was no answer before the board closed. */
  | { readonly kind: 'refused'; readonly at: number; readonly words?: string }
  /** An upload was sent `RESEND_AFTER_MS` ago. */
  | { readonly kind: 'waited' }
  /** The phone has a network again. The board may close before `RESEND_AFTER_MS` have passed. */
  | { readonly kind: 'online' };

export type UploadEffect =
  /** Comes before what is sent in the same step, and has to be done by then. */
  { readonly kind: 'store' } | { readonly kind: 'send'; readonly upload: ScoreChange };

type UploadStep = Step<Uploads, UploadEffect>;

function next(uploads: Uploads, event: UploadEvent | RunnerEvent, now: number): UploadStep {
  const { upload, waiting, sentAtMs = 0 } = uploads;
  switch (event.kind) {
    case 'restored':
      return sendNext(uploads, now);
    case 'shown':
      if (event.round === uploads.round && event.puzzles === uploads.puzzlesShown) return [uploads, []];
      return [{ ...uploads, round: event.round, puzzlesShown: event.puzzles }, [{ kind: 'store' }]];
    case 'scored': {
      const { change, puzzles } = event;
      // The clock may have been set back a little since the last answer.
      const lastAt = Math.max(change.at, uploads.lastAt + 1);
      const all = {
        ...uploads,
        lastAt,
        waiting: [...waiting, { ...change, at: lastAt }],
        round: change.round,
        puzzlesShown: puzzles,
      };
      return upload ? [all, [{ kind: 'store' }]] : sendNext(all, now);
    }
    case 'counted':
    case 'refused': {
      if (!upload || event.at !== upload.at) return [uploads, []];
      const { round } = upload;
      const others = uploads.refusals.filter((refusal) => refusal.round !== round);
      const settled =
        event.kind === 'counted'
          ? {
              counted: [...uploads.counted.filter((change) => change.round === round), upload],
              refusals: others,
            }
          : {
              tooLate: [...uploads.tooLate, upload],
              refusals: event.words ? [...others, { round, words: event.words }] : uploads.refusals,
            };
      return sendNext({ ...uploads, ...settled, upload: null }, now);
    }
    case 'waited':
    case 'timePassed':
    case 'resumed':
      return upload && now - sentAtMs >= RESEND_AFTER_MS ? sendNext(uploads, now) : [uploads, []];
    case 'online':
      return upload ? sendNext(uploads, now) : [uploads, []];
  }
}

/** Sends the upload that is under way, or else one of all that waits for the same round. */
function sendNext(uploads: Uploads, now: number): UploadStep {
  const { waiting } = uploads;
  const together = uploads.upload ? [] : waiting.filter(({ round }) => round === waiting[0]?.round);
  const upload = uploads.upload ?? summed(together);
  if (!upload) return [uploads, [{ kind: 'store' }]];
  const rest = waiting.filter((change) => !together.includes(change));
  return [
    { ...uploads, upload, waiting: rest, sentAtMs: now },
    [{ kind: 'store' }, { kind: 'send', upload }],
  ];
}

const pointsOf = (changes: readonly ScoreChange[]) => changes.reduce((sum, { points }) => sum + points, 0);

/** Adds up changes to one, with the time of the last. */
function summed(changes: readonly ScoreChange[]): ScoreChange | null {
  const last = changes.at(-1);
  return last ? { ...last, points: pointsOf(changes) } : null;
}

export const uploadMachine: Machine<Uploads, UploadEvent | RunnerEvent, UploadEffect> = {
  name: 'points',
  initial: StoredUploads({}),
  next,
  isRunning: ({ upload }) => upload !== null,
};

/** The player's entry in the board of a round. */
interface OwnRow {
  readonly points: number;
  readonly updatedAt: number;
}

const NO_ROW: OwnRow = { points: 0, updatedAt: 0 };

/** The points of changes that are not in the board yet. */
const missingIn = ({ updatedAt }: OwnRow, round: number, changes: readonly ScoreChange[]) =>
  pointsOf(changes.filter((change) => change.round === round && change.at > updatedAt));

/**
 * The player's points in a round: what the board shows, and each change since. On a phone that is refused, new ones do not
 * show before they count.
 */
export function ownScore(uploads: Uploads, round: number, row = NO_ROW): number {
  const { waiting, upload, counted } = uploads;
  const sent = refusalIn(uploads, round) ? [] : [...(upload ? [upload] : []), ...waiting];
  return row.points + missingIn(row, round, [...counted, ...sent]);
}

/** How many points of a round came too late to count. */
export const pointsTooLate = ({ tooLate }: Uploads, round: number, row = NO_ROW): number =>
  missingIn(row, round, tooLate);

/** What the server says to a phone of which it takes no points in a round. */
export const refusalIn = ({ refusals }: Uploads, round: number): string | undefined =>
  refusals.find((refusal) => refusal.round === round)?.words;
