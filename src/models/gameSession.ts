/*
 * Reads the JSON of game sessions, of the contest entries that count them, and of their telemetry
 * and game events. A session lists its entries and an entry may hold its session, which works
 * because each shape is a function that runs at first use. Telemetry, events, entries and states
 * are read item by item: a bad item is dropped, and its error waits in a shared list until
 * `takeReadErrors` empties it.
 */
import { enumeration, lenient, type MemberOf } from './kit/enumeration.ts';
import { flag, json, maybe, or, text, whole } from './kit/kinds.ts';
import { readableItems } from './kit/leftOut.ts';
import { type RecordKind, type RecordOf, record } from './kit/record.ts';
import { time } from './kit/time.ts';

export type GameSessionStateEnum = MemberOf<typeof GameSessionStateEnum>;
/**
 * Code compares the keys, while JSON holds the values: 'in_lobby' reads as 'inLobby'. An unknown
 * text is left out of a session's `state` list.
 */
export const GameSessionStateEnum = enumeration('GameSessionStateEnum', {
  lazy: 'lazy',
  inLobby: 'in_lobby',
  inMatch: 'in_match',
  ended: 'ended',
  inPreGameLive: 'in_pre_game_live',
});

export type HeadstartType = MemberOf<typeof HeadstartType>;
/**
 * Session data reads this leniently: an unknown text and an absent one both become 'invalid', so
 * neither makes the data unreadable.
 */
export const HeadstartType = enumeration('CashBattleUserGameSessionHeadstartTypeEnum', {
  invalid: 'invalid',
  lobbyBeforeContestStart: 'lobby_before_contest_start',
  preGameLiveBeforeContestStart: 'pre_game_live_before_contest_start',
  zerothKillBeforeContestStart: 'zeroth_kill_before_contest_start',
  liveNotSeen: 'live_not_seen',
});

export type GameEventTypeEnum = MemberOf<typeof GameEventTypeEnum>;
export const GameEventTypeEnum = enumeration('GameEventTypeEnum', {
  invalid: 'invalid',
  lobby_seen: 'lobby_seen',
  kills_changed: 'kills_changed',
  result_seen: 'result_seen',
  pre_game_live_seen: 'pre_game_live_seen',
});

export type UserTelemetryTypeEnum = MemberOf<typeof UserTelemetryTypeEnum>;
/**
 * Read strictly: an unknown type drops its telemetry entry, and the rest of the list stays.
 */
export const UserTelemetryTypeEnum = enumeration('UserTelemetryTypeEnum', {
  resultUsageStats: 'result_usage_stats',
  resultScreenshot: 'result_screenshot',
  rejectedImage: 'rejected_image',
  trainingImage: 'training_image',
  guardianEvent: 'guardian_event',
  video: 'video',
});

export type GuardianTelemetryEventEnum = MemberOf<typeof GuardianTelemetryEventEnum>;
/**
 * An absent event reads as null, but an unknown text fails its whole telemetry entry. For the
 * third entry the kept error has the path "[2].data.guardianEvent.event".
 */
export const GuardianTelemetryEventEnum = enumeration('GuardianTelemetryEventEnum', {
  guardianStarted: 'guardian_started',
  guardianStopped: 'guardian_stopped',
  gameStarted: 'game_started',
  gameStopped: 'game_stopped',
  serviceStateChanged: 'service_state_changed',
});

const RejectedImage = record('UserTelemetryDataRejectedImage', () => ({ reason: text, imageChecksum: text }));

/**
 * `data` may hold any object, which is frozen at its top level only; a list or a text there fails.
 */
const ResultScreenshot = record('UserTelemetryDataResultScreenshot', () => ({
  objectID: text,
  data: maybe(json),
}));

const Video = record('UserTelemetryDataWithVideo', () => ({ objectID: text, data: maybe(json) }));

const GuardianEvent = record('UserTelemetryDataGuardianEvent', () => ({
  data: maybe(json),
  event: maybe(GuardianTelemetryEventEnum),
}));

export type UserTelemetryData = RecordOf<typeof UserTelemetryData>;
/**
 * No part is required, so `{}` reads as all nulls, and users must test a part before going deeper.
 */
export const UserTelemetryData = record('UserTelemetryData', () => ({
  rejectedImage: maybe(RejectedImage),
  screenshot: maybe(ResultScreenshot),
  guardianEvent: maybe(GuardianEvent),
  video: maybe(Video),
}));

export type UserTelemetry = RecordOf<typeof UserTelemetry>;
export const UserTelemetry = record('UserTelemetry', () => ({
  t: time,
  type: UserTelemetryTypeEnum,
  data: UserTelemetryData,
  afterEndTime: or(flag, false),
}));

const KillsData = record('GameEventKillsData', () => ({ count: whole }));

/**
 * One missing field here, such as `tier`, drops the whole game event from its list.
 */
const ResultSeenData = record('GameEventResultSeenData', () => ({
  gameMode: text,
  position: whole,
  resultScreenKills: whole,
  tier: text,
  map: text,
}));

const GameEventData = record('GameEventData', () => ({
  killsData: maybe(KillsData),
  resultSeenData: maybe(ResultSeenData),
}));

export type GameEvent = RecordOf<typeof GameEvent>;
/**
 * An unknown `eventType` becomes 'invalid' and the event stays. A missing one still fails, because
 * `lenient` gives no default.
 */
export const GameEvent = record('GameEvent', () => ({
  triggeredAt: time,
  eventType: lenient(GameEventTypeEnum, 'invalid'),
  data: maybe(GameEventData),
}));

export type GameSessionData = RecordOf<typeof GameSessionData>;
/**
 * An absent figure is 0, and 7.9 is cut to 7. A session without `data` holds null instead, so "no
 * data" differs from zero scores.
 */
export const GameSessionData = record('GameSessionData', () => ({
  kills: or(whole, 0),
  position: or(whole, 0),
  gamePoints: or(whole, 0),
  bonusPoints: or(whole, 0),
}));

/** One session of the player in the outside game. */
export type GameSession = RecordOf<typeof GameSession>;
/**
 * Only `id` is required. An absent or null list becomes empty, while a value that is not a list
 * fails the whole session. The shape names a record declared further down, so it must not run
 * while the module loads.
 */
export const GameSession = record('GameSession', () => ({
  id: text,
  data: maybe(GameSessionData),
  firstGameEventTimestamp: maybe(time),
  lastGameEventTimestamp: maybe(time),
  createdAt: maybe(time),
  updatedAt: maybe(time),
  telemetry: or(readableItems(UserTelemetry), []),
  gameEvents: or(readableItems(GameEvent), []),
  cashBattleUserGameSessions: or(readableItems(CashBattleUserGameSession), []),
  state: or(readableItems(GameSessionStateEnum), []),
  endedWithResult: or(flag, false),
  l2rTelemetry: or(readableItems(UserTelemetry), []),
  liveKillsSeenTimestamp: maybe(time),
}));

export type CashBattleUserGameSessionData = RecordOf<typeof CashBattleUserGameSessionData>;
/**
 * `invalidatedReason` is required even when `invalidated` is false; a null there makes the entry
 * that holds this data unreadable.
 */
export const CashBattleUserGameSessionData = record('CashBattleUserGameSessionData', () => ({
  invalidatedReason: text,
  invalidated: flag,
  points: whole,
  gameMode: maybe(text),
  gameTitle: maybe(text),
  map: maybe(text),
  position: maybe(whole),
  currentRawKillCount: maybe(whole),
  cashBattleAggregatedKillsDelta: maybe(whole),
  tier: maybe(text),
  headstartType: or(lenient(HeadstartType, 'invalid'), 'invalid'),
  bonusPoints: maybe(whole),
}));

/** A session as it counts for one player in one contest. Written out, because it and `GameSession` hold each other. */
export interface CashBattleUserGameSession {
  readonly gameSessionID: string;
  readonly cashBattleID: string | null;
  readonly endsAt: Temporal.ZonedDateTime;
  readonly gameSession: GameSession | null;
  readonly data: CashBattleUserGameSessionData;
  readonly telemetry: readonly UserTelemetry[];
  readonly l2rTelemetry: readonly UserTelemetry[];
}
/**
 * The second type argument names the fields without a default, which the app must give when it
 * makes such a record. A new field goes into the interface and the shape, and into this list if it
 * is required.
 */
export const CashBattleUserGameSession: RecordKind<
  CashBattleUserGameSession,
  'gameSessionID' | 'endsAt' | 'data'
> = record('CashBattleUserGameSession', () => ({
  gameSessionID: text,
  cashBattleID: maybe(text),
  endsAt: time,
  gameSession: maybe(GameSession),
  data: CashBattleUserGameSessionData,
  telemetry: or(readableItems(UserTelemetry), []),
  l2rTelemetry: or(readableItems(UserTelemetry), []),
}));

/** The screenshots and videos of a session: the server sends them in either of two lists. */
export const telemetryOf = (session: CashBattleUserGameSession): readonly UserTelemetry[] =>
  session.telemetry.length > 0 ? session.telemetry : session.l2rTelemetry;

/** A risk reported by device recognition. The server defines the types. */
export type FPVectorEvent = RecordOf<typeof FPVectorEvent>;
/**
 * `type` stays plain text, so a type unknown to the app is kept as it came.
 */
export const FPVectorEvent = record('FPVectorEvent', () => ({ userId: text, type: text, triggeredAt: time }));
