// All things: inked pictures of what a player owns, presses or is told, three tones each, on a 64 x 64 tile.
// `coin()` is a picture for a page, `coin.art()` the bare drawing, to be put into another one.

export * from './things/answers.mjs';
export * from './things/contact.mjs';
export * from './things/home.mjs';
export * from './things/money.mjs';
export * from './things/papers.mjs';
export * from './things/play.mjs';
export * from './things/prizes.mjs';
export * from './things/time.mjs';
