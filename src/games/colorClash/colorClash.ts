import { type StateOf, state } from '../../value/states.ts';
import type { Dice } from '../rules/dice.ts';
import type { Game } from '../rules/game.ts';

export const colours = { RED: '#f44336', GREEN: '#4caf50', BLUE: '#2196f3', YELLOW: '#ffeb3b' } as const;

export type ColourName = keyof typeof colours;
type Colour = (typeof colours)[ColourName];

/** A colour's name, painted in a colour. */
export type ColorClashPuzzle = StateOf<typeof ColorClashPuzzle>;
export const ColorClashPuzzle = state('ColorClashPuzzle', {
  fontColor: colours.RED as Colour,
  text: 'RED' as ColourName,
  /** Of the same colour as the name on the key, not of the painted one. */
  buttonBackground: [] as readonly Colour[],
  buttonText: [] as readonly ColourName[],
});

const NAMES = Object.keys(colours) as ColourName[];
const KEYS = [2, 3, 3, 4];

function question(dice: Dice, names: readonly ColourName[], isMixed: boolean): ColorClashPuzzle {
  const mixed = dice.shuffled(names);
  const fontColor = colours[dice.pick(names)];
  const text = dice.pick(names);
  const buttonText = isMixed ? mixed : names;
  return ColorClashPuzzle({
    fontColor,
    text,
    buttonText,
    buttonBackground: buttonText.map((name) => colours[name]),
  });
}

/** The player names the paint and not the word. */
export const colorClash: Game<ColorClashPuzzle, ColourName> = {
  *deal(dice, difficulty) {
    const names = dice.shuffled(NAMES).slice(0, KEYS[difficulty - 1] ?? NAMES.length);
    for (;;) yield question(dice, names, difficulty > 2);
  },
  judge: (puzzle, name) => (name === paintOf(puzzle) ? 'right' : 'wrong'),
  keysOf: ({ buttonText }) => buttonText,
};

/** The name of the paint. */
export const paintOf = ({ fontColor }: ColorClashPuzzle): ColourName =>
  NAMES.find((name) => colours[name] === fontColor)!;
