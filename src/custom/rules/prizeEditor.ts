/*
 * Keeps the rows of prizes while they are edited and decides when they may be saved. Each event
 * takes next from one state to another, with a list of effects: loaded leads to finalized, edit or
 * openRow to editMode, and save either refuses the rows itself or asks for a check. Only a
 * positive answer gives the keep effect with the edited rows; a discard keeps an empty list
 * instead. Sums and ranks are tested against the proposal, whose terms travel with the effects.
 */
import { ask, type Machine, type RunnerEvent, type Step } from '../../api/machine.ts';
import { sumOf } from '../../contests/rules/prizes.ts';
import { type CashBattleRewardBreakup, CashBattleRewardSplit } from '../../models/contestConfig.ts';
import { enumeration, type MemberOf } from '../../models/kit/enumeration.ts';
import type { Sentence } from '../../services/language/localization.ts';
import { NO_MONEY, type Paise, subtract, toRupees, wholeRupees } from '../../value/paise.ts';
import { equals } from '../../value/value.ts';
import type { Terms } from '../customTournamentInfo.ts';

export type Prizes = readonly CashBattleRewardSplit[];

export type CustomPrizePoolErrorEnum = MemberOf<typeof CustomPrizePoolErrorEnum>;
export const CustomPrizePoolErrorEnum = enumeration('CustomPrizePoolErrorEnum', {
  unknown: 'unknown',
  missingRank: 'missingRank',
  prizePoolExceeded: 'prizePoolExceeded',
  prizePoolLower: 'prizePoolLower',
});

/** The server's proposal, and the terms that it is for. */
interface Proposal {
  readonly terms: Terms;
  readonly prizePool: CashBattleRewardBreakup;
}

/**
 * While asked is set, a check is under way, and next lets nothing but loading, failed and loaded
 * through.
 */
interface Asking {
  readonly asked?: number | undefined;
}

interface Shown extends Asking {
  readonly proposal: Proposal;
  /** The prizes in the rows. */
  readonly prizes: Prizes;
}

export type CustomPrizePoolState =
  | ({ readonly kind: 'loading' } & Asking)
  /** The saved prizes, which the tournament will have. */
  | ({ readonly kind: 'finalized' } & Shown)
  | ({
      readonly kind: 'editMode';
      /** The first rank of the open row. */
      readonly editingRank?: number | undefined;
      /** A message of the app, or the server's text. */
      readonly errorMes?: Sentence | string | undefined;
    } & Shown)
  /** The change was refused before it was sent. Without prizes, the proposal could not be loaded. */
  | ({ readonly kind: 'error'; readonly errorEnum: CustomPrizePoolErrorEnum } & Asking & Partial<Shown>);

export type PrizeEvent =
  | { readonly kind: 'loading' | 'failed' }
  | { readonly kind: 'loaded'; readonly proposal: Proposal; readonly prizes: Prizes }
  | { readonly kind: 'edit' | 'discard' | 'removeRow' | 'addRank' | 'save' }
  | { readonly kind: 'openRow'; readonly rank: number }
  | { readonly kind: 'typed'; readonly fault: Sentence | undefined }
  /** The typed values of the open row. */
  | { readonly kind: 'closeRow'; readonly maxRank: number; readonly cashReward: Paise }
  | { readonly kind: 'checked'; readonly isRight: boolean }
  | { readonly kind: 'notChecked'; readonly reason: string }
  | RunnerEvent;

export type PrizeEffect =
  | { readonly kind: 'check'; readonly terms: Terms; readonly prizes: Prizes }
  | { readonly kind: 'keep'; readonly terms: Terms; readonly prizes: Prizes };

/** The rank that "+ Rank" adds. */
export const nextRank = (prizes: Prizes): number => (prizes.at(-1)?.maxRank ?? 0) + 1;

/** Prizes are whole rupees. */
export const poolForPrizes = ({ prizePool }: Proposal): Paise => wholeRupees(prizePool.actualNetPrizePool);

/** What no prize has yet of the pool. */
export const leftToGive = (prizes: Prizes, proposal: Proposal): Paise =>
  subtract(poolForPrizes(proposal), sumOf(prizes));

/** Why the prizes cannot be sent. */
export function refusalOf(prizes: Prizes, proposal: Proposal): CustomPrizePoolErrorEnum | undefined {
  const sum = sumOf(prizes);
  const most = poolForPrizes(proposal);
  if (sum > most) return 'prizePoolExceeded';
  // Up to one entry fee may be left over: with a pool of 212 and a fee of 10, 202 is accepted and
  // 201 is not.
  if (sum < subtract(most, proposal.terms.entryFee)) return 'prizePoolLower';
  // Each row must start right after the one before it, and the first at rank 1: 1-1, 2-5, 7-10
  // fails because 7 is not 6. An empty list passes this test, hence the check of the length below.
  const isComplete = prizes.every(({ minRank }, place) => minRank === (prizes[place - 1]?.maxRank ?? 0) + 1);
  return isComplete && prizes.length > 0 ? undefined : 'missingRank';
}

/** If more is given than the pool holds: by how much, and the row that was raised most since the prizes were saved. */
export function excessOf(
  { prizes, proposal }: Shown,
  saved: Prizes,
): { rank: number; by: Paise } | undefined {
  const by = subtract(sumOf(prizes), poolForPrizes(proposal));
  if (by <= NO_MONEY) return undefined;
  // Whole rows are compared, so ranks 2 to 5 going from 20 to 30 count as 40. A row whose first
  // rank was not saved counts in full.
  const raisedBy = (row: CashBattleRewardSplit) =>
    toRupees(subtract(sumOf([row]), sumOf(saved.filter(({ minRank }) => minRank === row.minRank))));
  // Sorts a copy, since sort changes its array; among equal raises the earlier row stays first.
  const [row] = [...prizes].sort((one, other) => raisedBy(other) - raisedBy(one));
  return { rank: row!.minRank, by };
}

const isSaving = ({ asked }: Asking) => asked !== undefined;

/** Whether the rows show the saved prizes, without unsaved changes. */
export const isSettled = (state: CustomPrizePoolState, present: Prizes): boolean =>
  state.kind === 'finalized' ||
  (state.kind === 'editMode' &&
    state.editingRank === undefined &&
    !isSaving(state) &&
    equals(state.prizes, present));

function next(
  state: CustomPrizePoolState,
  event: PrizeEvent,
  now: number,
): Step<CustomPrizePoolState, PrizeEffect> {
  // These three events come before the test for saving, so a new proposal replaces the rows even
  // during a check.
  if (event.kind === 'loading') return [state.kind === 'loading' ? state : { kind: 'loading' }, []];
  if (event.kind === 'failed') return [{ kind: 'error', errorEnum: 'unknown' }, []];
  if (event.kind === 'loaded') {
    return [{ kind: 'finalized', proposal: event.proposal, prizes: event.prizes }, []];
  }
  const { proposal, prizes } = { proposal: undefined, prizes: undefined, ...state };
  // The loading state and a failed load have no rows to edit. The answers checked and notChecked
  // get past this line only if asked has been cleared before next sees them.
  if (!proposal || !prizes || isSaving(state)) return [state, []];
  // Starts a fresh edit state: the open row, the message and asked are dropped unless the caller
  // passes them. Cases that must keep them spread the state instead.
  const editing = (changes: Partial<Extract<CustomPrizePoolState, { kind: 'editMode' }>> = {}) =>
    [{ kind: 'editMode', proposal, prizes, ...changes }, []] as const;

  switch (event.kind) {
    case 'edit':
      if (state.kind === 'editMode') return [state, []];
      return editing(state.kind === 'error' ? { errorMes: ['custom.fixIssues'] } : {});
    case 'openRow':
      // Refused rows must go back to editing first. Opening another row drops the message of the
      // last one.
      return state.kind === 'error' ? [state, []] : editing({ editingRank: event.rank });
    case 'discard':
      // Goes back to the server's rows, which need not be the ones that were saved before.
      return [
        { kind: 'finalized', proposal, prizes: proposal.prizePool.breakup },
        [{ kind: 'keep', terms: proposal.terms, prizes: [] }],
      ];
  }
  // The events below need editMode, so a late answer to a finalized state changes nothing.
  if (state.kind !== 'editMode') return [state, []];

  const { editingRank } = state;
  switch (event.kind) {
    case 'typed':
      return [{ ...state, errorMes: event.fault }, []];
    case 'closeRow': {
      const row = prizes.find(({ minRank }) => minRank === editingRank);
      if (!row) return [state, []];
      const { maxRank, cashReward } = event;
      const refuse = (errorMes: Sentence) => [{ ...state, errorMes }, []] as const;
      if (cashReward <= NO_MONEY) return refuse(['custom.prizeZero']);
      if (maxRank < row.minRank) return refuse(['custom.endBeforeStart']);
      if (maxRank > proposal.terms.playersCount) return refuse(['custom.beyondPlayers']);
      // With 1-1, 2-5, 6-10, closing the second row at 4 leaves 1-1, 2-4, while a new prize with
      // the same end keeps all three.
      const changed = prizes
        .map((prize) =>
          prize === row ? CashBattleRewardSplit({ minRank: row.minRank, maxRank, cashReward }) : prize,
        )
        // Changing the last rank of a row leaves a gap or an overlap after it.
        .filter(({ minRank }) => maxRank === row.maxRank || minRank <= row.minRank);
      // Measured against all the fees, not the smaller pool for prizes: with 250 and 212, a sum of
      // 230 passes here and is refused at the save.
      const isTooMuch = sumOf(changed) > proposal.prizePool.totalPrizePool;
      return editing({ prizes: changed, errorMes: isTooMuch ? ['custom.exceeds'] : undefined });
    }
    case 'removeRow':
      // The first row stays. Rows after the removed one go too, since keeping them would leave a
      // gap.
      if (editingRank === undefined || editingRank === 1) return [state, []];
      return editing({ prizes: prizes.filter(({ minRank }) => minRank < editingRank) });
    case 'addRank': {
      const rank = nextRank(prizes);
      if (editingRank !== undefined || rank > proposal.terms.playersCount) return [state, []];
      // The new row has no prize yet, so it is opened at once; save opens it again if it is still
      // at zero.
      const added = CashBattleRewardSplit({ minRank: rank, maxRank: rank, cashReward: NO_MONEY });
      return editing({ prizes: [...prizes, added], editingRank: rank });
    }
    case 'save': {
      if (editingRank !== undefined) return [state, []];
      const empty = prizes.find(({ cashReward }) => cashReward <= NO_MONEY);
      if (empty) return editing({ editingRank: empty.minRank, errorMes: ['custom.prizeZero'] });
      const errorEnum = refusalOf(prizes, proposal);
      // The rows go into the error state, so that edit can go on from them.
      if (errorEnum) return [{ kind: 'error', errorEnum, proposal, prizes }, []];
      return ask({ ...state, errorMes: undefined }, { kind: 'check', terms: proposal.terms, prizes }, now);
    }
    case 'checked':
      if (!event.isRight) return editing({ errorMes: ['custom.notValidated'] });
      return [{ kind: 'finalized', proposal, prizes }, [{ kind: 'keep', terms: proposal.terms, prizes }]];
    case 'notChecked':
      return editing({ errorMes: event.reason });
  }
  return [state, []];
}

/** Edits the prizes of the draft. Nothing outside of the editor changes before they are saved. */
export const prizeEditor: Machine<CustomPrizePoolState, PrizeEvent, PrizeEffect> = {
  name: 'prizes',
  initial: { kind: 'loading' },
  next,
  isRunning: isSaving,
};
