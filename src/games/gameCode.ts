/*
 * Maps each game to a function that loads its code with a dynamic import. Importing this module
 * loads none of the games; a game's module is fetched when its function is called, and a failed
 * fetch rejects the returned promise. The `Record` type makes the compiler demand an entry for
 * each game in `TwistGame`.
 */
import type { TwistGame } from './catalogue.ts';
import type { PlayableGame } from './PlayableGame.ts';
import type { PlayableToy } from './PlayableToy.ts';

/** Fetched when a round is about to play it. Apart from the catalogue, which the sandbox reads too. */
export const gameCode: Readonly<Record<TwistGame, () => Promise<PlayableGame | PlayableToy>>> = {
  // The paths are written out in full, so that a bundler can find each module and the compiler can
  // check its default export against the two playable types.
  colorClash: async () => (await import('./colorClash/ColorClash.tsx')).default,
  cricketShot: async () => (await import('./cricketShot/CricketShot.tsx')).default,
  cubyCounty: async () => (await import('./cubyCounty/CubyCounty.tsx')).default,
  wrongMath: async () => (await import('./wrongMath/WrongMath.tsx')).default,
  numberFinder: async () => (await import('./numberFinder/NumberFinder.tsx')).default,
  sameOrNot: async () => (await import('./sameOrNot/SameOrNot.tsx')).default,
  findTheFraud: async () => (await import('./findTheFraud/FindTheFraud.tsx')).default,
  pikPick: async () => (await import('./pikPick/PikPick.tsx')).default,
  recallColors: async () => (await import('./recallColors/RecallColors.tsx')).default,
  circleShot: async () => (await import('./circleShot/CircleShot.tsx')).default,
  quickCarrom: async () => (await import('./quickCarrom/QuickCarrom.tsx')).default,
  birdGame: async () => (await import('./birdGame/BirdGame.tsx')).default,
  catchTheGifts: async () => (await import('./catchTheGifts/CatchTheGifts.tsx')).default,
  blitzVeroRodur: async () => (await import('./blitzVeroRodur/BlitzVeroRodur.tsx')).default,
  threeCardMonte: async () => (await import('./threeCardMonte/ThreeCardMonte.tsx')).default,
  whatTheColor: async () => (await import('./whatTheColor/WhatTheColor.tsx')).default,
};
