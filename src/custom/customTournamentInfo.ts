import { CashBattleRewardBreakup, CashBattleRewardSplit, TierEnum } from '../models/contestConfig.ts';
import { enumeration, type MemberOf } from '../models/kit/enumeration.ts';
import { flag, type Kind, list, maybe, or, real, rupees, text, whole } from '../models/kit/kinds.ts';
import { type RecordOf, record } from '../models/kit/record.ts';
import { copy, equals } from '../value/value.ts';

export type CreateTournamentSupportedMap = MemberOf<typeof CreateTournamentSupportedMap>;
export const CreateTournamentSupportedMap = enumeration('CreateTournamentSupportedMap', {
  erangel: 'erangel',
  livik: 'livik',
  nusa: 'nusa',
});

/** Held as epoch milliseconds. */
const instant: Kind<number> = {
  read: (json) => Date.parse(text.read(json)),
  write: (at) => new Date(at).toISOString(),
};

/** Held as minutes. */
const minutes: Kind<number> = {
  read: (json) => Math.trunc(whole.read(json) / 60_000_000),
  write: (held) => held * 60_000_000,
};

/** The tournament that the player is making: all that he has chosen, and nothing that follows from it. */
export type CustomTournamentInfo = RecordOf<typeof CustomTournamentInfo>;
export const CustomTournamentInfo = record('CustomTournamentInfo', () => ({
  entryFee: or(rupees, 10),
  playersCount: or(whole, 25),
  /** In percent: what the organizer and the platform keep together. */
  serviceTakeRate: or(real, 15),
  /** The server's figures for these three. */
  prizePoolBreakUp: maybe(CashBattleRewardBreakup),
  tournamentName: or(text, ''),
  supportedMap: or(CreateTournamentSupportedMap, 'erangel'),
  supportedTiers: list(TierEnum),
  startTime: maybe(instant),
  duration: or(minutes, 20 * 60_000_000),
  groupLinks: list(text),
  isPublicContest: or(flag, true),
  /** The prizes as he has dealt them out; empty while those of the server stand. */
  customRewardsSplit: list(CashBattleRewardSplit),
}));

/** What the money depends on. */
export type Terms = Pick<CustomTournamentInfo, 'entryFee' | 'playersCount' | 'serviceTakeRate'>;

export const termsOf = ({ entryFee, playersCount, serviceTakeRate }: Terms): Terms => ({
  entryFee,
  playersCount,
  serviceTakeRate,
});

/** Prizes for other terms would promise what the fees do not bring. */
export function changed(
  draft: CustomTournamentInfo,
  changes: Partial<CustomTournamentInfo>,
): CustomTournamentInfo {
  const next = copy(draft, changes);
  if (equals(termsOf(draft), termsOf(next))) return next;
  return copy(next, { prizePoolBreakUp: null, customRewardsSplit: [] });
}

/** The server's figures, if they were asked with the present terms. */
export function withProposal(
  draft: CustomTournamentInfo,
  terms: Terms,
  proposal: CashBattleRewardBreakup,
): CustomTournamentInfo {
  if (!equals(termsOf(draft), termsOf(terms)) || equals(draft.prizePoolBreakUp, proposal)) return draft;
  return copy(draft, { prizePoolBreakUp: proposal, customRewardsSplit: [] });
}
