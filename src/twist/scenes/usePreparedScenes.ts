/*
 * Lists the pictures and sounds that scenes need, and loads them ahead of time. `resultNeeds` asks
 * `tuneOf` for both tables, as it isn't known yet which one the player will be in.
 * `usePreparedScenes` then takes such a list and starts the loading in an effect.
 */
import { useEffect, useRef } from 'react';
import { useContainer } from '../../container/react.ts';
import { soundEffectServiceProvider } from '../../services/sound/sound.ts';
import type { SoundEvent } from '../../services/sound/soundFiles.ts';
import { type PictureName, preparePicture } from '../../ui/pictures/Picture.tsx';
import { FACES } from '../rules/faces.ts';
import { tuneOf } from './tunes.ts';

interface Needs {
  readonly pictures: readonly PictureName[];
  readonly sounds: readonly SoundEvent[];
}

export const revealNeeds: Needs = {
  pictures: [
    'show/closed.svg',
    'show/frame.svg',
    'show/bulbs_1.svg',
    'show/bulbs_2.svg',
    'show/puff_1.svg',
    'show/puff_2.svg',
    'show/burst.svg',
  ],
  sounds: [],
};

const resultPictures: Needs['pictures'] = [
  'people/hold.svg',
  'people/cheer.svg',
  'people/shrug.svg',
  'show/paper_1.svg',
  'show/paper_2.svg',
  'things/crown.svg',
  'things/points.svg',
  'things/note.svg',
  // Shown when the network is away.
  'things/sand.svg',
];

const podiumPictures: Needs['pictures'] = [
  'people/hold_bust.svg',
  'things/cup.svg',
  ...FACES.map((face) => `twist_tournaments/${face}.svg` as const),
];

/** However the round ends for the player. */
export const resultNeeds = (tournamentId: string | null, round: number, isLast: boolean): Needs => ({
  pictures: isLast ? [...resultPictures, ...podiumPictures] : resultPictures,
  sounds: ['crowning', ...tables.map((table) => tuneOf(table, isLast, tournamentId, round))],
});
/**
 * Declared below `resultNeeds`, which reads it only when called. A call while this module is still
 * loading would throw.
 */
const tables = ['winnersTable', 'losersTable'] as const;

/** Fetches what the films to come draw and play, while nothing is played. */
export function usePreparedScenes({ pictures, sounds }: Needs): void {
  const container = useContainer();
  // Holds on to the promises, and so to the images they give, until other lists come or the
  // component goes.
  const kept = useRef<readonly Promise<HTMLImageElement>[]>([]);
  // Compares the arrays by identity. `resultNeeds` makes a new `sounds` array on each call, so its
  // result has to be kept between renders, or this runs after every one.
  useEffect(() => {
    kept.current = pictures.map(preparePicture);
    container.read(soundEffectServiceProvider).prepare(...sounds);
  }, [container, pictures, sounds]);
}
