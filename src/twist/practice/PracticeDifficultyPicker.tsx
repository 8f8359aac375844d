/*
 * Keeps a practice level for each game and lets it be chosen from a radio group. The picker reads
 * and writes the same provider, so whoever else reads it for that game gets the new level without
 * a callback. The state is kept alive and outlasts the picker.
 */
import { stateFamily } from '../../container/providers.ts';
import { useNotifier, useProvider } from '../../container/react.ts';
import type { TwistGame } from '../../games/catalogue.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { Choice } from '../../ui/controls/Choice.tsx';
import css from './PracticeDifficultyPicker.module.css';

/** At which level staff practise a game; null: at any. */
export const practiceDifficultyNotifierProvider = stateFamily<{ readonly game: TwistGame }, number | null>(
  'practiceDifficultyNotifierProvider',
  () => null,
  { keepAlive: true },
);

const LEVELS = [1, 2, 3, 4];

export function PracticeDifficultyPicker({ game }: { readonly game: TwistGame }) {
  // The game is the key of the family, so a level chosen for one game leaves the others as they
  // are.
  const provider = practiceDifficultyNotifierProvider({ game });
  // Null at first, which equals none of the levels, so no choice is marked.
  const chosen = useProvider(provider);
  const choice = useNotifier(provider);
  return (
    <div className={css.levels} role="radiogroup">
      {LEVELS.map((level) => (
        <Choice
          key={level}
          isChosen={level === chosen}
          className={classes(surface.cut, css.level)}
          onTap={() => {
            // From here the level can only be replaced by another: no choice sets it back to null.
            choice.state = level;
          }}
        >
          {level}
        </Choice>
      ))}
    </div>
  );
}
