/*
 * Draws a street card game. The room holds the whole dealer, while the shocked and pleased faces
 * are pictures of their own, to be laid over his first one.
 */
import { at, svg } from '../hand/draw.mjs';
import { face, figureArt } from '../hand/people/figure.mjs';
import { ace, back, other } from '../hand/toys/cards.mjs';
import { ground } from '../hand/toys/grounds.mjs';
import { table, wall } from '../hand/toys/street.mjs';

/**
 * Backdrop, figure and table take x from here, so they move together; the figure starts at 556 -
 * 131 = 425.
 */
const DEALER = { x: 556, y: -9 };
const card = (art) => svg(176, 260, art, { box: '-88 -130 176 260' });
const RANKS = ['A', 2, 3, 4, 5, 6, 7, 8, 9, 10, 'J', 'Q', 'K'];
/** Lies over the dealer's face. */
const mood = (name) => svg(150, 150, face(name, { tilt: 6 }), { box: '56 15 150 150' });

export default {
  file: 'src/games/threeCardMonte/drawings.ts',
  drawings: {
    room: () =>
      ground('threeCardMonte', {
        x: DEALER.x,
        y: 120,
        wall: wall(),
        more: at(DEALER.x - 131, DEALER.y, figureArt('shrug', { mood: 'keen' })) + table(DEALER.x),
      }),
    shocked: () => mood('shock'),
    pleased: () => mood('joy'),
    back: () => card(back()),
    ace: () => card(ace()),
    // Keys run from 1 to 13: 'A' is 1, 'J' is 11 and 'K' is 13.
    spades: () => Object.fromEntries(RANKS.map((rank, index) => [index + 1, card(other(rank))])),
  },
};
