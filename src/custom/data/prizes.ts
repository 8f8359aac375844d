/*
 * Connects the prize editor, a state machine, to the server and to the draft. Proposals for the
 * draft's terms come in through `#follow`, which stores them in the draft and loads the editor
 * with the prizes that result. The player's actions are dispatched as events, and the machine
 * answers some of them with effects: `check` asks the server about the prizes, and `keep` writes
 * them into the draft. Both effects carry the terms they were made for, because the draft can
 * change while a request is under way.
 */
import { apiProvider } from '../../api/client.ts';
import { failureText } from '../../api/failures.ts';
import { type EffectsOf, MachineNotifier } from '../../api/machine.ts';
import { notifierProvider } from '../../container/providers.ts';
import { ValidateCustomPrizePoolDistributionOpts } from '../../models/inputs.ts';
import { trackEvent } from '../../services/analytics/analytics.ts';
import type { Sentence } from '../../services/language/localization.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import type { Paise } from '../../value/paise.ts';
import { equals } from '../../value/value.ts';
import { termsOf } from '../customTournamentInfo.ts';
import { validateCustomPPD } from '../operations.ts';
import { prizesOf } from '../rules/pool.ts';
import {
  type CustomPrizePoolState,
  type PrizeEffect,
  type PrizeEvent,
  prizeEditor,
} from '../rules/prizeEditor.ts';
import { customTournamentInfoNotifierProvider } from './draft.ts';
import { prizePoolDistributionNotifierProvider, proposalFor } from './proposal.ts';

/** The prizes of the draft, and the player's changes to them. */
class CustomPrizePoolNotifier extends MachineNotifier<CustomPrizePoolState, PrizeEvent, PrizeEffect> {
  protected readonly machine = prizeEditor;
  protected readonly effects: EffectsOf<PrizeEvent, PrizeEffect> = {
    check: async ({ terms, prizes }) => {
      // The draft holds the rate in percent and the server takes a fraction, so 15 is sent as
      // 0.15.
      const validatePPDOpts = ValidateCustomPrizePoolDistributionOpts({
        size: terms.playersCount,
        entryFee: terms.entryFee,
        takeRate: terms.serviceTakeRate / 100,
        rewardsSplit: prizes,
      });
      try {
        const isRight = await this.ref.read(apiProvider).send(validateCustomPPD, { validatePPDOpts });
        if (isRight) trackEvent(this.ref, 'customPPDValidatedAndSaved');
        // A refusal by the server is also a finished check, with `isRight` false. Only a failed
        // request leads to `notChecked`, which carries a reason to show.
        return { kind: 'checked', isRight };
      } catch (error) {
        reportFailure(this.ref, 'checking the prizes of a tournament', error);
        return { kind: 'notChecked', reason: failureText(error, this.ref) };
      }
    },
    keep: ({ terms, prizes }) => {
      const draft = this.ref.notifier(customTournamentInfoNotifierProvider);
      // If the terms have changed since the check began, the prizes belong to a different pool and
      // are dropped.
      if (equals(termsOf(draft.state), terms)) draft.change({ customRewardsSplit: prizes });
    },
  };

  override build(): CustomPrizePoolState {
    const initial = super.build();
    this.ref.listen(prizePoolDistributionNotifierProvider, () => this.#follow());
    // The listener hears only of later changes, so a value that is already there is followed here.
    // This waits until the build has returned the initial state, on which the events work.
    this.ref.afterBuild(() => this.#follow());
    return initial;
  }

  /** New terms bring new prizes and discard unsaved changes. */
  #follow(): void {
    const { status, data } = this.ref.read(prizePoolDistributionNotifierProvider);
    if (status === 'loading') this.dispatch({ kind: 'loading' });
    if (status === 'error') this.dispatch({ kind: 'failed' });
    if (status !== 'data' || !data) return;
    const draft = this.ref.notifier(customTournamentInfoNotifierProvider);
    const terms = termsOf(draft.state);
    // Must come before `prizesOf`, which reads the draft's state again below and would otherwise
    // miss the new figures. The data fits these terms, since the provider gives data only while
    // the asked terms equal the draft's.
    draft.propose(terms, data);
    const proposal = { terms, prizePool: data };
    this.dispatch({ kind: 'loaded', proposal, prizes: prizesOf(draft.state) });
  }

  /**
   * Drops the answer for the current terms only. The provider that watches it then asks the server
   * again.
   */
  retry = () => this.ref.invalidate(proposalFor(this.ref.read(customTournamentInfoNotifierProvider)));
  edit = () => this.dispatch({ kind: 'edit' });
  openRow = (rank: number) => this.dispatch({ kind: 'openRow', rank });
  showFault = (fault: Sentence | undefined) => this.dispatch({ kind: 'typed', fault });
  closeRow = (maxRank: number, cashReward: Paise) => this.dispatch({ kind: 'closeRow', maxRank, cashReward });
  removeRow = () => this.dispatch({ kind: 'removeRow' });
  addRank = () => this.dispatch({ kind: 'addRank' });
  save = () => this.dispatch({ kind: 'save' });
  discard = () => this.dispatch({ kind: 'discard' });
}

export const customPrizePoolNotifierProvider = notifierProvider(
  'customPrizePoolNotifierProvider',
  CustomPrizePoolNotifier,
);
