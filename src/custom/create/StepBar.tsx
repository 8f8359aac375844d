/*
 * Draws the progress through the form as a bar with the list of step names below it. Both follow
 * from one number, the index of the given step among the members of CreateTournamentState, and no
 * state is kept here.
 */
import { AnimatedProgressBar } from '../../ui/boards/AnimatedProgressBar.tsx';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { CreateTournamentState } from '../rules/steps.ts';
import css from './StepBar.module.css';

/**
 * The order has to match CreateTournamentState.members, because places in this list are compared
 * with an index from there.
 */
const STEPS = [
  ['entry', 'custom.entry'],
  ['game', 'custom.game'],
  ['time', 'custom.time'],
] as const;

/** The three steps, with the current one marked. */
export function StepBar({ step }: { step: CreateTournamentState }) {
  const say = useText();
  // Index 1 fills the bar to 1 / (3 - 1), one half, and checks off only the step at place 0. The
  // last step already shows a full bar.
  const now = CreateTournamentState.members.indexOf(step);
  return (
    <div className={classes(surface.inset, css.way)}>
      <AnimatedProgressBar
        fraction={now / (STEPS.length - 1)}
        durationMs={300}
        curve="ease"
        color="var(--amber)"
        className={css.bar}
      />
      <ol className={css.steps} aria-label={say.plain('custom.steps')}>
        {STEPS.map(([name, label], place) => (
          <li
            key={name}
            className={classes(text.small, place < now && css.done, place === now && css.here)}
            aria-current={place === now ? 'step' : undefined}
          >
            {say(label)}
            <i>{place < now && <Glyph name="check" />}</i>
          </li>
        ))}
      </ol>
    </div>
  );
}
