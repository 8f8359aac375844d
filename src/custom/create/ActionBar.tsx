/*
 * Draws the foot of the page on which a tournament is created, and carries the player from step to
 * step. While rendering it works out whether the key is enabled and which note explains it. On a
 * tap it reads the draft, the limits and the server's time afresh, looks for faults again, and
 * then goes on, goes back to the step that needs mending, or creates the tournament. The entry
 * step has a further condition: its prizes must be settled and must leave the creator something.
 */
import { useContainer, useProvider } from '../../container/react.ts';
import { analyticsServiceProvider } from '../../services/analytics/analytics.ts';
import type { TextKey } from '../../services/language/localization.ts';
import { readServerNow } from '../../services/time/clock.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { MarkupText } from '../../ui/text/MarkupText.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { NO_MONEY } from '../../value/paise.ts';
import { creatingTournamentNotifierProvider } from '../data/creation.ts';
import { customTournamentInfoNotifierProvider } from '../data/draft.ts';
import { faultsProvider, limitsProvider, startProvider, useDraft } from '../data/draftFields.ts';
import { customPrizePoolNotifierProvider } from '../data/prizes.ts';
import { createTournamentStateNotifierProvider } from '../data/step.ts';
import { creationOf } from '../rules/creationOf.ts';
import { faultsOf } from '../rules/faults.ts';
import { prizesOf } from '../rules/pool.ts';
import { isSettled, refusalOf } from '../rules/prizeEditor.ts';
import { type CreateTournamentState, stepAfter, steps, stepToMend } from '../rules/steps.ts';
import css from './ActionBar.module.css';

/** Why the player cannot continue, also if the prizes below have not been seen yet. */
function noteOn(
  prizes: 'settled' | 'open' | 'unsaved' | 'wrong' | 'failed' | 'loading',
  earnsNothing: boolean,
): TextKey | undefined {
  // Trouble with the prizes comes before the missing earnings, as one note is shown at a time.
  // 'open' and 'loading' have no note of their own and fall through to the last line.
  if (prizes === 'unsaved') return 'custom.savePrizes';
  if (prizes === 'wrong') return 'custom.fixIssues';
  if (prizes === 'failed') return 'custom.prizesFailed';
  return earnsNothing ? 'custom.earnMore' : undefined;
}

/** The foot of each step: the key for the next one, and why it is disabled if no field says so. */
export function ActionBar({ step, isBusy }: { step: CreateTournamentState; isBusy: boolean }) {
  const say = useText();
  const container = useContainer();
  const { fields, key, button, properties } = steps[step];
  const hasFault = useProvider(faultsProvider, (faults) => fields.some((field) => faults[field]));
  const present = useDraft(prizesOf);
  const prizes = useProvider(customPrizePoolNotifierProvider, (state) => {
    // Asked first, since prizes that match the draft need nothing more, whatever state their
    // editor is in.
    if (isSettled(state, present)) return 'settled';
    if (state.kind === 'loading') return 'loading';
    // An error that still carries prizes is one the player can mend; without them there is nothing
    // to correct.
    if (state.kind === 'error') return 'prizes' in state ? 'wrong' : 'failed';
    // They can be saved once the row is closed.
    if (state.kind === 'editMode' && state.editingRank !== undefined) return 'open';
    return refusalOf(state.prizes, state.proposal) ? 'wrong' : 'unsaved';
  });
  // A break-up that is still null does not count as earning nothing, but a share of exactly zero
  // does.
  const earnsNothing = useDraft(
    ({ prizePoolBreakUp }) => prizePoolBreakUp !== null && prizePoolBreakUp.creatorTakeAmount <= NO_MONEY,
  );
  const isWaiting = step === 'entry' && (prizes !== 'settled' || earnsNothing);
  const isOff = hasFault || isWaiting;
  const note = step === 'entry' ? noteOn(prizes, earnsNothing) : undefined;

  const goOn = () => {
    const place = container.notifier(createTournamentStateNotifierProvider);
    const notifier = container.notifier(customTournamentInfoNotifierProvider);
    // Players expect a pasted link to be saved, and cannot add it later.
    if (step === 'preview' && !notifier.saveLink()) return;
    const limits = container.read(limitsProvider);
    const now = readServerNow(container);
    // Read after `saveLink`, so that a link saved by this very tap is included.
    const told = properties(notifier.state, container.read(startProvider));
    // Tracked before the faults are looked at, so a tap that leads back to a step counts too.
    container.read(analyticsServiceProvider).trackButton(button, told);
    // The start time may have passed since this was rendered.
    const faults = faultsOf(notifier.state, now, limits);
    // The preview has to look at the faults of the whole draft and find the step they belong to.
    // Any other step answers for its own fields and, if one is wrong, names itself.
    const toMend = step === 'preview' ? stepToMend(faults) : fields.some((field) => faults[field]) && step;
    if (toMend) {
      place.touch(...steps[toMend].fields);
      place.go(toMend);
      return;
    }
    if (step === 'preview') {
      // Takes the same `now` and `limits` as the check above, so what is created is judged by the
      // moment at which it was found free of faults.
      container.notifier(creatingTournamentNotifierProvider).create(creationOf(notifier.state, now, limits));
      return;
    }
    // Creates exactly what the preview has shown.
    if (step === 'time') notifier.change({ startTime: container.read(startProvider) });
    if (step === 'game') notifier.forgetPassedStart();
    // The preview has returned above, so this is reached only by steps that have another after
    // them.
    place.go(stepAfter(step));
  };

  // `goOn` is handed over, not called: its reading of the draft and the time happens when
  // `confirm` runs it, not at the tap.
  const confirm = () => container.notifier(creatingTournamentNotifierProvider).confirm(goOn);

  return (
    <footer className={css.foot}>
      {note && (
        <p className={text.bold} role="status">
          <MarkupText text={[note]} highlight={text.amber} />
        </p>
      )}
      <OutlinedButton
        width="wide"
        busy={isBusy}
        onTap={isOff ? undefined : step === 'preview' ? confirm : goOn}
      >
        {say(key)}
      </OutlinedButton>
    </footer>
  );
}
