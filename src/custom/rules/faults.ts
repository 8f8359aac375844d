/*
 * Checks the draft of a custom tournament against fixed and configured limits and gathers a
 * message for each field that fails. Every entry of the rules table takes the draft, the present
 * time and the limits, and returns undefined when its field is fine; faultsOf runs them all and
 * keeps only the failures. The fee and player checks stand apart because they need nothing but the
 * terms, so areValidTerms can call them without a whole draft.
 */
import { TierEnum } from '../../models/contestConfig.ts';
import type { Sentence } from '../../services/language/localization.ts';
import { MINUTE_MS } from '../../value/moment.ts';
import { toRupees } from '../../value/paise.ts';
import type { CustomTournamentInfo, Terms } from '../customTournamentInfo.ts';
import { type Limits, MAX_FEE, MAX_PLACES, MIN_FEE, MIN_PLACES, NAME_LENGTH } from './limits.ts';
import { isAtNight, startOf } from './start.ts';

const SHORTEST_NAME = 5;
const MIN_TIERS = 2;

type Rule = (draft: CustomTournamentInfo, now: number, limits: Limits) => Sentence | undefined;

function feeFault({ entryFee }: Terms): Sentence | undefined {
  // Only whole rupees count, and both bounds are allowed: 5 and 200 pass, 4 and 201 do not.
  const fee = Math.trunc(toRupees(entryFee));
  if (fee > MAX_FEE) return ['custom.feeTooHigh', MAX_FEE];
  return fee < MIN_FEE ? ['custom.feeTooLow', MIN_FEE] : undefined;
}

function playersFault({ playersCount }: Terms): Sentence | undefined {
  if (playersCount > MAX_PLACES) return ['custom.tooManyPlayers', MAX_PLACES];
  return playersCount < MIN_PLACES ? ['custom.tooFewPlayers', MIN_PLACES] : undefined;
}

/** What is wrong with each field. */
const rules = {
  fee: feeFault,
  players: playersFault,
  name({ tournamentName }) {
    const { length } = tournamentName.trim();
    if (length === 0) return ['custom.nameNeeded'];
    if (length < SHORTEST_NAME) return ['custom.nameTooShort', SHORTEST_NAME];
    return length > NAME_LENGTH ? ['custom.nameTooLong', NAME_LENGTH] : undefined;
  },
  tiers({ supportedTiers }) {
    if (supportedTiers.length < MIN_TIERS) return ['custom.tiersNeeded', MIN_TIERS];
    const levels = supportedTiers.map((tier) => TierEnum.members.indexOf(tier)).sort((a, b) => a - b);
    // Sorted levels must rise by one from the first: 2, 3, 4 pass, but 2, 4 fails because 4 is not
    // 2 + 1, and so does a tier listed twice. The check of the length above ensures that levels[0]
    // exists.
    const isRow = levels.every((level, place) => level === levels[0]! + place);
    return isRow ? undefined : ['custom.tiersApart'];
  },
  start(draft, now, limits) {
    // A start that the player has not chosen yet is judged too, by the time that startOf proposes.
    const start = startOf(draft, now, limits);
    if (start - now < limits.leadMinutes * MINUTE_MS) return ['custom.startTooSoon', limits.leadMinutes];
    return isAtNight(start) ? ['custom.startAtNight'] : undefined;
  },
  duration({ duration }, _, { minMinutes, maxMinutes }) {
    if (duration < minMinutes) return ['custom.tooShort', minMinutes];
    return duration > maxMinutes ? ['custom.tooLong', Math.trunc(maxMinutes / 60), maxMinutes] : undefined;
  },
} satisfies Record<string, Rule>;

export type Field = keyof typeof rules;
export type Faults = Readonly<Partial<Record<Field, Sentence>>>;

/** One message for each field that breaks a rule. */
export function faultsOf(draft: CustomTournamentInfo, now: number, limits: Limits): Faults {
  const found = Object.entries<Rule>(rules).map(([field, rule]) => [field, rule(draft, now, limits)]);
  return Object.fromEntries(found.filter(([, fault]) => fault));
}

/** Whether the terms are valid, whatever the other fields are. */
export const areValidTerms = (terms: Terms): boolean => !feeFault(terms) && !playersFault(terms);
