/*
 * Draws a marble game: the room, a metal board and the round pieces. Circle, ball and wake all
 * pass through `around`, which centres them on 0, 0 in a box as wide as their diameter.
 */
import { at, C, cutPath, fill, line, svg } from '../hand/draw.mjs';
import { figureArt } from '../hand/people/figure.mjs';
import { ground } from '../hand/toys/grounds.mjs';
import { dots, goal, marble, print, shine, turning, wake } from '../hand/toys/marble.mjs';
import { tray } from '../hand/toys/tray.mjs';

// All that hangs on the wall leans as the phone does.
const frame = ([x, y, w, h, turn]) =>
  at(
    x,
    y,
    line(`M0 ${-h / 2}V${-h / 2 - 14}`, '#C0671F', 4) +
      fill(cutPath(w, h, 8, -w / 2, -h / 2), '#C0671F') +
      fill(cutPath(w - 16, h - 16, 5, 8 - w / 2, 8 - h / 2), '#8C3D0C'),
    { turn },
  );
/**
 * Centre x and y, width, height, turn: the first is 96 by 68, with an inner panel of 80 by 52.
 */
const FRAMES = [
  [746, 60, 96, 68, 10],
  [868, 176, 66, 88, -8],
  [226, 208, 50, 60, -9],
];

const METAL = { face: C.lift, high: '#7C96BC', low: '#141F2F', ground: '#1F3450' };
/**
 * Twice the ball's radius, and a tenth of the 336 given to the board's print.
 */
const CIRCLE = 33.6;
const BALL = 16.8;
// What goes beyond the thing itself, such as ink, shade and light, overflows.
const around = (radius, art) =>
  svg(2 * radius, 2 * radius, art, { box: `${-radius} ${-radius} ${2 * radius} ${2 * radius}` });

export default {
  file: 'src/games/circleShot/drawings.ts',
  drawings: {
    room: () =>
      ground('circleShot', {
        wall: FRAMES.map(frame).join(''),
        more:
          turning(672, 70, 12) +
          turning(218, 330, 192) +
          at(694, 112, figureArt('phone', { mood: 'keen' }), { size: 0.74, turn: 13 }),
      }),
    board: () => tray(METAL, print(336) + dots(336, 6)),
    // The shine lies under the goal.
    circle: () => around(CIRCLE, shine(0, 0, CIRCLE) + goal(0, 0, CIRCLE)),
    ball: () => around(BALL, marble(0, 0, BALL)),
    // Same box as the ball, so one can lie exactly on the other.
    wake: () => around(BALL, wake(BALL)),
  },
};
