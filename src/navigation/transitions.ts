/**
 * Holds the page animations by name. `transitionOf` in scene.ts looks one up from a page's row,
 * falling back to `page`.
 */
interface Move {
  readonly frames: Keyframe[];
  readonly duration: number;
  readonly easing: string;
}

export interface Transition {
  /** Undefined: the page appears at once. */
  readonly enter?: Move;
  /**
   * When undefined, `nextScene` keeps no closing page, so the page vanishes at once.
   */
  readonly leave?: Move;
  /** The page below stays visible. */
  readonly isClear?: boolean;
}

/**
 * Starts steeply, at 0.9 / 0.2 = 4.5, and ends flat; FALL does the reverse.
 */
const SETTLE = 'cubic-bezier(0.2, 0.9, 0.3, 1)';
const FALL = 'cubic-bezier(0.5, 0, 0.9, 0.4)';
const SWING = 'cubic-bezier(0.42, 0, 0.58, 1)';

const here = { transform: 'none' };
const right = { transform: 'translateX(100%)' };
const below = { transform: 'translateY(100%)' };

/** How pages are animated in and out. */
export const transitions = {
  none: {},
  page: {
    enter: { frames: [below, here], duration: 260, easing: SETTLE },
    leave: { frames: [here, below], duration: 160, easing: FALL },
  },
  fromRight: {
    enter: { frames: [right, here], duration: 300, easing: 'linear' },
    leave: { frames: [here, right], duration: 10, easing: 'linear' },
  },
  side: {
    enter: { frames: [right, here], duration: 300, easing: SWING },
    leave: { frames: [here, right], duration: 300, easing: SWING },
    isClear: true,
  },
} satisfies Readonly<Record<string, Transition>>;

/**
 * `satisfies` keeps these as literal names, not string.
 */
export type TransitionName = keyof typeof transitions;
