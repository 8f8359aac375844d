import type { Machine, RunnerEvent, Step } from '../../api/machine.ts';
import { keyed, list, or, whole, wholeList } from '../../models/kit/kinds.ts';
import { type RecordOf, record } from '../../models/kit/record.ts';

/** After so long without an answer, or with only errors, the next upload goes out, or the same one again. */
export const RESEND_AFTER_MS = 3000;

/** What an answer, or several in a row, have done to the points of a round. */
export type ScoreChange = RecordOf<typeof ScoreChange>;
export const ScoreChange = record('ScoreChange', () => ({
  round: whole,
  points: whole,
  /** Microseconds of tournament time. The server counts each time once. */
  at: whole,
}));

/** A phone may have stored a single upload by itself. */
const uploadsOut = {
  ...list(ScoreChange),
  read: (json: unknown) => wholeList(ScoreChange).read([json].flat()),
};

/** Stored at each change, so that a reload neither loses nor doubles a point. */
export const StoredUploads = record('StoredUploads', () => ({
  /** Changes that are not in an upload yet. */
  waiting: list(ScoreChange),
  /**
   * Uploads without an answer, or with only errors, in the order in which they were last sent. None may change, or the
   * server could count a part of it twice.
   */
  sent: keyed('upload', uploadsOut),
  /** What has arrived of each round, with the time of its last change. The board may not show it yet. */
  counted: list(ScoreChange),
  /** Changes that do not count, or had no answer, or only errors, when the board closed. */
  tooLate: list(ScoreChange),
  /** Rounds in which the points of the player's other phone count. One leaves the list when points of this phone do. */
  playedElsewhere: list(whole),
  /** The time of the last change. Each new one gets a later time. */
  lastAt: or(whole, 0),
  /** How many puzzles the player has seen, so that a reload does not show them again. */
  puzzlesShown: or(whole, 0),
  /** The round of those puzzles. */
  round: or(whole, 0),
}));

interface Upload extends ScoreChange {
  /** For the last time. Not known of one from before a restart. */
  readonly sentAtMs?: number;
}

export interface Uploads extends RecordOf<typeof StoredUploads> {
  readonly sent: readonly Upload[];
  readonly asked?: undefined;
}

/** The player's entry in the board of a round. */
interface OwnRow {
  readonly points: number;
  readonly updatedAt: number;
}

const NO_ROW: OwnRow = { points: 0, updatedAt: 0 };

export type UploadEvent =
  /** The state is what was stored before the page was opened. */
  | { readonly kind: 'restored' }
  | { readonly kind: 'shown'; readonly round: number; readonly puzzles: number }
  /** The next puzzle may be in sight with the answer to the last one. `row`: as the board shows it. */
  | {
      readonly kind: 'scored';
      readonly change: ScoreChange;
      readonly puzzles: number;
      readonly row?: OwnRow | undefined;
    }
  /** The server has counted the upload of that time, now or before. */
  | { readonly kind: 'counted'; readonly at: number }
  /** The upload does not count. */
  | { readonly kind: 'refused'; readonly at: number }
  /** It does not count, because the player is playing on another phone. */
  | { readonly kind: 'playedElsewhere'; readonly at: number }
  /** An upload was sent `RESEND_AFTER_MS` ago. */
  | { readonly kind: 'waited' }
  /** The same, and the board of its round takes no more points. */
  | { readonly kind: 'closed'; readonly round: number }
  /** The phone has a network again. The board may close before `RESEND_AFTER_MS` have passed. */
  | { readonly kind: 'online' };

export type UploadEffect =
  /** Comes before what is sent in the same step, and has to be done by then. */
  { readonly kind: 'store' } | { readonly kind: 'send'; readonly upload: ScoreChange };

type UploadStep = Step<Uploads, UploadEffect>;

function next(uploads: Uploads, event: UploadEvent | RunnerEvent, now: number): UploadStep {
  const { sent } = uploads;
  switch (event.kind) {
    case 'restored':
    case 'online':
      return sendMore(uploads, now);
    case 'shown':
      if (event.round === uploads.round && event.puzzles === uploads.puzzlesShown) return [uploads, []];
      return [{ ...uploads, round: event.round, puzzlesShown: event.puzzles }, [{ kind: 'store' }]];
    case 'scored': {
      const { change, puzzles, row } = event;
      // The clock may have been set back a little since the last answer.
      const lastAt = Math.max(change.at, uploads.lastAt + 1);
      const all = {
        ...withBoard(uploads, change.round, row),
        lastAt,
        waiting: [...uploads.waiting, { ...change, at: lastAt }],
        round: change.round,
        puzzlesShown: puzzles,
      };
      return sent.length > 0 ? [all, [{ kind: 'store' }]] : send(all, [], now);
    }
    case 'counted':
    case 'refused':
    case 'playedElsewhere': {
      const upload = sent.find(({ at }) => at === event.at);
      if (!upload) return [uploads, []];
      // The server answers, so what was sent before this upload is probably lost, or has failed.
      const lost = sent.filter((one) => sentAtMs(one) < sentAtMs(upload));
      return send(settled(uploads, upload, event.kind), lost, now);
    }
    case 'waited':
    case 'timePassed':
    case 'resumed':
      return now - sentAtMs(sent.at(-1)) >= RESEND_AFTER_MS ? sendMore(uploads, now) : [uploads, []];
    case 'closed': {
      const [late, left] = split(sent, event.round);
      return send({ ...uploads, tooLate: [...uploads.tooLate, ...late], sent: left }, [], now);
    }
  }
}

const sentAtMs = (upload: Upload | undefined) => upload?.sentAtMs ?? 0;

type Outcome = (UploadEvent & { readonly kind: 'counted' | 'refused' | 'playedElsewhere' })['kind'];

/** The upload is no longer under way, and counts or not. */
function settled(uploads: Uploads, upload: Upload, outcome: Outcome): Uploads {
  const { round } = upload;
  const sent = uploads.sent.filter((one) => one !== upload);
  const elsewhere = uploads.playedElsewhere.filter((one) => one !== round);
  if (outcome === 'counted') {
    const [own, others] = split(uploads.counted, round);
    return {
      ...uploads,
      sent,
      playedElsewhere: elsewhere,
      counted: [...others, ...summed([...own, upload])],
    };
  }
  const tooLate = [...uploads.tooLate, upload];
  if (outcome === 'refused') return { ...uploads, sent, tooLate };
  return { ...uploads, sent, tooLate, playedElsewhere: [...elsewhere, round] };
}

/**
 * After a silence, or errors. What waits goes out beside the uploads under way; the oldest of them goes again when nothing
 * waits. So a server in trouble gets one request at each time, not all of them again.
 */
function sendMore(uploads: Uploads, now: number): UploadStep {
  const { waiting, sent } = uploads;
  if (sent.length === 0) return [uploads, []];
  return send(uploads, waiting.length > 0 ? [] : sent.slice(0, 1), now);
}

/** Sends these uploads again, and beside them one of all that waits for the same round. */
function send(uploads: Uploads, again: readonly Upload[], now: number): UploadStep {
  const { waiting, sent } = uploads;
  const [together, later] = split(waiting, waiting[0]?.round);
  const going = [...again, ...summed(together)].map((upload) => ({ ...upload, sentAtMs: now }));
  return [
    {
      ...uploads,
      waiting: later,
      sent: [...sent.filter((upload) => !again.includes(upload)), ...going],
    },
    [{ kind: 'store' }, ...going.map((upload) => ({ kind: 'send', upload }) as const)],
  ];
}

/** What belongs to a round, and all else. */
const split = <Noted extends { readonly round: number }>(all: readonly Noted[], round: number | undefined) =>
  [all.filter((noted) => noted.round === round), all.filter((noted) => noted.round !== round)] as const;

const pointsOf = (changes: readonly ScoreChange[]) => changes.reduce((sum, { points }) => sum + points, 0);

/** Adds up changes of a round to one, with the time of the last. Nothing of nothing. */
const summed = (changes: readonly ScoreChange[]): readonly ScoreChange[] =>
  changes.slice(0, 1).map(({ round }) => ({
    round,
    points: pointsOf(changes),
    at: Math.max(...changes.map(({ at }) => at)),
  }));

export const uploadMachine: Machine<Uploads, UploadEvent | RunnerEvent, UploadEffect> = {
  name: 'points',
  initial: StoredUploads({}),
  next,
  isRunning: ({ sent }) => sent.length > 0,
};

/**
 * The board knows more of a round than this phone at its first change there, and after another window has scored. Its
 * points are taken over while nothing of the round is on its way.
 */
function withBoard(uploads: Uploads, round: number, { points, updatedAt } = NO_ROW): Uploads {
  const { waiting, sent, counted, tooLate } = uploads;
  const [own, others] = split(counted, round);
  const isOnTheWay = split([...waiting, ...sent], round)[0].length > 0;
  if (isOnTheWay || own.some(({ at }) => at >= updatedAt)) return uploads;
  return {
    ...uploads,
    counted: [...others, { round, points, at: updatedAt }],
    tooLate: tooLate.filter((change) => change.round !== round || change.at > updatedAt),
  };
}

/** The player's points in a round. On a phone that is refused, new ones do not show before they count. */
export function ownScore(uploads: Uploads, round: number, row?: OwnRow): number {
  const { waiting, sent, counted } = withBoard(uploads, round, row);
  const onTheWay = isPlayedElsewhere(uploads, round) ? [] : [...sent, ...waiting];
  return pointsOf(split([...counted, ...onTheWay], round)[0]);
}

/** How many points of a round came too late to count: those that the board does not show in the end. */
export function pointsTooLate(uploads: Uploads, round: number, row = NO_ROW): number {
  const { counted, tooLate } = withBoard(uploads, round, row);
  const [late] = split(tooLate, round);
  return late.length > 0 ? pointsOf([...split(counted, round)[0], ...late]) - row.points : 0;
}

/** Whether the player's points in a round are those of another phone. */
export const isPlayedElsewhere = ({ playedElsewhere }: Uploads, round: number): boolean =>
  playedElsewhere.includes(round);
