/*
 * Holds the page on which a tournament is created: a head, the body of the current step and the
 * action bar. The step lives in a provider, not in this component; the action bar moves it forward
 * and `back` moves it backward, and each change swaps the body, the title and the stall picture.
 * While the tournament is being created the body is inert, and going back does nothing.
 */
import { type ComponentType, useLayoutEffect, useRef } from 'react';
import { useNotifier, useProvider } from '../../container/react.ts';
import { StallHead } from '../../contests/page/StallHead.tsx';
import { useBackKey, useNavigation } from '../../navigation/navigation.ts';
import { ScrollPage } from '../../ui/layers/ScrollPage.tsx';
import { useFieldInView } from '../../ui/lists/useFieldInView.ts';
import type { PictureName } from '../../ui/pictures/Picture.tsx';
import { usePreparedPages } from '../../ui/pictures/usePreparedPages.ts';
import { usePreparedPictures } from '../../ui/pictures/usePreparedPictures.ts';
import { useText } from '../../ui/text/useText.tsx';
import { creatingTournamentNotifierProvider, isCreating } from '../data/creation.ts';
import { createTournamentStateNotifierProvider } from '../data/step.ts';
import { type CreateTournamentState, stepBefore, steps } from '../rules/steps.ts';
import { ActionBar } from './ActionBar.tsx';
import css from './CreateTournamentScreen.module.css';
import { EntryStep } from './EntryStep.tsx';
import { GameStep } from './GameStep.tsx';
import { PreviewStep } from './PreviewStep.tsx';
import { TimeStep } from './TimeStep.tsx';

/**
 * Keyed by the type of the steps, so a step added there does not compile until it has a body here.
 */
const bodies: Readonly<Record<CreateTournamentState, ComponentType>> = {
  entry: EntryStep,
  game: GameStep,
  time: TimeStep,
  preview: PreviewStep,
};

/**
 * The step's name is part of the picture's: 'game' gives custom/stall_game.svg. Renaming a step
 * therefore means renaming its picture.
 */
const stallOf = (step: CreateTournamentState): PictureName => `custom/stall_${step}.svg`;

/** The pictures of what comes after the first view. */
const LATER_PICTURES: readonly PictureName[] = [
  // Of prizes that cannot be saved.
  'people/hold_note_bust.svg',
  'people/sad_bust.svg',
  stallOf('game'),
  stallOf('time'),
  'custom/bronze.svg',
  'custom/silver.svg',
  'custom/gold.svg',
  'custom/platinum.svg',
  'custom/diamond.svg',
  // Of the new tournament's own page.
  'custom/stall_host.svg',
  'custom/audience.svg',
  'people/cheer_bust.svg',
];

/** Creates a tournament in three steps and a preview. */
export default function CreateTournamentScreen() {
  const say = useText();
  const navigation = useNavigation();
  const place = useNotifier(createTournamentStateNotifierProvider);
  const step = useProvider(createTournamentStateNotifierProvider, (state) => state.step);
  const isBusy = useProvider(creatingTournamentNotifierProvider, isCreating);
  const view = useRef<HTMLDivElement>(null);
  const Body = bodies[step];
  const before = stepBefore(step);
  // Serves both the arrow in the head and the phone's back key. On the first step there is none
  // before it, and the player leaves the page.
  const back = () => {
    if (isBusy) return;
    if (before) place.go(before);
    else navigation.popOrGoHome();
  };
  usePreparedPictures(LATER_PICTURES);
  usePreparedPages('tournament');
  useFieldInView(view);
  // While the tournament is being created, `back` is passed although it then returns at once: this
  // keeps the back key from leaving the page. On the first step, when idle, no handler is set.
  useBackKey(isBusy || before ? back : undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each step begins at its top.
  useLayoutEffect(() => {
    // Runs before the browser paints, so the new step is not seen at the old scroll position.
    // `ScrollPage` must have attached `view` by then, also on the first render.
    view.current!.scrollTop = 0;
  }, [step]);
  return (
    <ScrollPage view={view} foot={<ActionBar step={step} isBusy={isBusy} />}>
      <StallHead title={say(steps[step].title)} stall={stallOf(step)} view={view} onBack={back} />
      {/* Nothing can be changed while the tournament is being created. */}
      <div className={css.body} inert={isBusy}>
        <Body />
      </div>
    </ScrollPage>
  );
}
