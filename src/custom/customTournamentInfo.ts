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

/** Stored as epoch milliseconds. */
const instant: Kind<number> = {
  read: (json) => Date.parse(text.read(json)),
  write: (at) => new Date(at).toISOString(),
};

/** Stored as minutes. */
const minutes: Kind<number> = {
  read: (json) => Math.trunc(whole.read(json) / 60_000_000),
  write: (held) => held * 60_000_000,
};

/** The draft of a tournament: everything that the player has chosen, without what is computed from it. */
export type CustomTournamentInfo = RecordOf<typeof CustomTournamentInfo>;
export const CustomTournamentInfo = record('CustomTournamentInfo', () => ({
  entryFee: or(rupees, 10),
  playersCount: or(whole, 25),
  /** The share that the organizer and the platform keep together, in percent. */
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
  /** The prizes that the player has set. Empty while the server's proposal is used. */
  customRewardsSplit: list(CashBattleRewardSplit),
}));

/** The fields on which all amounts depend. */
export type Terms = Pick<CustomTournamentInfo, 'entryFee' | 'playersCount' | 'serviceTakeRate'>;

export const termsOf = ({ entryFee, playersCount, serviceTakeRate }: Terms): Terms => ({
  entryFee,
  playersCount,
  serviceTakeRate,
});

/** Prizes for other terms could be higher than the fees. */
export function changed(
  draft: CustomTournamentInfo,
  changes: Partial<CustomTournamentInfo>,
): CustomTournamentInfo {
  const next = copy(draft, changes);
  if (equals(termsOf(draft), termsOf(next))) return next;
  return copy(next, { prizePoolBreakUp: null, customRewardsSplit: [] });
}

/** The server's figures, if they are for the present terms. */
export function withProposal(
  draft: CustomTournamentInfo,
  terms: Terms,
  proposal: CashBattleRewardBreakup,
): CustomTournamentInfo {
  if (!equals(termsOf(draft), termsOf(terms)) || equals(draft.prizePoolBreakUp, proposal)) return draft;
  return copy(draft, { prizePoolBreakUp: proposal, customRewardsSplit: [] });
}
