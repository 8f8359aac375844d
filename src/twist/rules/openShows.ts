import { epochOf, HOUR_MS } from '../../value/moment.ts';
import type { TwistTournament, TwistTournamentConfig } from '../records.ts';
import { whereIs } from './whereIs.ts';

/** What can be entered: a tournament, or a quick configuration that has none open. */
export type OpenShow = TwistTournament | TwistTournamentConfig;

/** The tournament of one kind that the player's document names. */
export interface OwnShow {
  readonly id: string;
  /** Undefined until it is known, null when it does not exist. */
  readonly tournament: TwistTournament | null | undefined;
}

/** The facts that both kinds of open shows have. */
export const showFacts = (show: OpenShow) =>
  'config' in show
    ? {
        id: show.id ?? undefined,
        configId: show.configId,
        config: show.config,
        playerCount: show.playerCount,
        isScheduled: show.scheduled,
        startsAt: show.scheduledStartsAt,
      }
    : {
        id: undefined,
        configId: show.id ?? '',
        config: show,
        playerCount: 0,
        isScheduled: false,
        startsAt: null,
      };

const paysInEveryRound = ({ rounds }: TwistTournamentConfig): boolean =>
  rounds.every(({ rankRewardInfo }) => rankRewardInfo.length > 0);

interface Known {
  /** All tournaments that have not begun. */
  readonly tournaments: readonly TwistTournament[];
  readonly configs: readonly TwistTournamentConfig[];
  readonly own: OwnShow | undefined;
}

/** The shows of a list in their order: the player's own, the open ones, and those that open when somebody joins. */
export function openShows(type: 'mega' | 'quick', { tournaments, configs, own }: Known): readonly OpenShow[] {
  const ofKind = tournaments.filter(({ scheduled }) => scheduled === (type === 'mega'));
  const mayBeFree = type === 'mega' && !own;
  const others = ofKind.filter(({ id, config }) => id !== own?.id && (mayBeFree || paysInEveryRound(config)));
  const mine = own?.tournament ? [own.tournament] : [];
  if (type === 'mega') return [...mine, ...others];
  const openConfigs = new Set(ofKind.map(({ configId }) => configId));
  const free = configs.filter((config) => !openConfigs.has(config.id ?? '') && paysInEveryRound(config));
  return [...mine, ...others, ...free];
}

/**
 * When a show begins: at an announced time, some time after the first player, or when enough players are in. For one
 * that has begun: its round, or that it is over.
 */
export type ShowStart =
  | { readonly kind: 'running'; readonly round: number; readonly rounds: number }
  | { readonly kind: 'over' }
  | { readonly kind: 'soon' }
  | { readonly kind: 'in' | 'today' | 'later'; readonly startsAt: number }
  | { readonly kind: 'wait'; readonly seconds: number }
  | { readonly kind: 'missing'; readonly players: number };

export function showStart(show: OpenShow, now: number): ShowStart {
  const { startsAt, config, playerCount } = showFacts(show);
  const place = 'config' in show ? whereIs(show, now) : undefined;
  if (place?.phase === 'over') return { kind: 'over' };
  if (place && 'round' in place) return { kind: 'running', round: place.round, rounds: config.rounds.length };
  if (startsAt !== null) {
    const time = epochOf(startsAt);
    const left = time - now;
    if (left <= 0) return { kind: 'soon' };
    return { kind: left < HOUR_MS ? 'in' : left < 24 * HOUR_MS ? 'today' : 'later', startsAt: time };
  }
  const { minPlayersToStart, kickOffWaitTimeInSeconds } = config;
  if (minPlayersToStart === 1) return { kind: 'wait', seconds: kickOffWaitTimeInSeconds };
  const players = minPlayersToStart - playerCount;
  return players > 0 ? { kind: 'missing', players } : { kind: 'soon' };
}

/**
 * What a show's key does. A show that is over keeps nobody out of the next one, although the player's document still
 * names it for a while. Until the player's own show has loaded they may try to join: the server refuses those who are
 * still in another one.
 */
export function showAction(
  show: OpenShow,
  own: OwnShow | undefined,
  now: number,
): 'join' | 'view' | 'elsewhere' | 'full' {
  const { id, isScheduled, playerCount, config } = showFacts(show);
  if (own && own.id === id) return 'view';
  if (own?.tournament && whereIs(own.tournament, now).phase !== 'over') return 'elsewhere';
  return isScheduled && playerCount >= config.maxPlayers ? 'full' : 'join';
}

/** Players can leave until there are enough to begin. */
export const mayLeave = ({ playerCount, config }: TwistTournament): boolean =>
  playerCount < config.minPlayersToStart;
