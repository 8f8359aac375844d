import { fadeIn, fadeOut, type Motion, softly, spring } from './scene.ts';

const LEAVES_MS = 400;

export type ResultPart = 'all' | 'curtain' | 'player' | 'round' | 'words';

/**
 * What the player's own result has in each of its forms. In the end the empty stage comes over it, and goes from the
 * table. To fade all of it together would cost a phone most of its frames.
 */
export function resultTracks(lasts: number): Readonly<Record<ResultPart, Motion>> {
  const covered = lasts - LEAVES_MS / 2;
  return {
    all: { translate: { from: [0, 0], to: [0, -2000], start: covered, end: covered } },
    curtain: { opacity: [fadeIn(stillAt(lasts), covered), fadeOut(covered, lasts)] },
    player: { translate: { from: [0, 340], to: [0, 0], start: 100, end: 520, curve: spring } },
    round: { opacity: fadeIn(600, 900), translate: { from: [0, -30], to: [0, 0], start: 600, end: 900 } },
    words: { opacity: fadeIn(600, 800), scale: { from: 0.5, to: 1, start: 600, end: 900, curve: softly } },
  };
}

/** Before it goes. */
export const stillAt = (lasts: number) => lasts - LEAVES_MS;
