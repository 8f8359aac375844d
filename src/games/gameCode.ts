import type { TwistGame } from './catalogue.ts';
import type { PlayableGame } from './PlayableGame.ts';
import type { PlayableToy } from './PlayableToy.ts';

/** Fetched when a round is about to play it. Apart from the catalogue, which the sandbox reads too. */
export const gameCode: Readonly<Record<TwistGame, () => Promise<PlayableGame | PlayableToy>>> = {
  colorClash: async () => (await import('./colourClash/ColourClash.tsx')).default,
  cricketShot: async () => (await import('./cricketShot/CricketShot.tsx')).default,
  cubyCounty: async () => (await import('./cubeCount/CubeCount.tsx')).default,
  wrongMath: async () => (await import('./equations/Equations.tsx')).default,
  numberFinder: async () => (await import('./numberFinder/NumberFinder.tsx')).default,
  sameOrNot: async () => (await import('./sameOrNot/SameOrNot.tsx')).default,
  findTheFraud: async () => (await import('./oddOneOut/OddOneOut.tsx')).default,
  pikPick: async () => (await import('./photos/Photos.tsx')).default,
  recallColors: async () => (await import('./recallColours/RecallColours.tsx')).default,
  circleShot: async () => (await import('./circleShot/CircleShot.tsx')).default,
  quickCarrom: async () => (await import('./quickCarrom/QuickCarrom.tsx')).default,
  birdGame: async () => (await import('./birdGame/BirdGame.tsx')).default,
  catchTheGifts: async () => (await import('./catchTheGifts/CatchTheGifts.tsx')).default,
  blitzVeroRodur: async () => (await import('./blitzChess/BlitzChess.tsx')).default,
  threeCardMonte: async () => (await import('./threeCardMonte/ThreeCardMonte.tsx')).default,
  whatTheColor: async () => (await import('./whatTheColour/WhatTheColour.tsx')).default,
};
