/*
 * Draws the ground, the ball and one batsman for each name in MOMENTS, which is also his key in
 * the table.
 */
import { svg } from '../hand/draw.mjs';
import { BATSMAN, ball, batsman, ground } from '../hand/play/cricket.mjs';

const MOMENTS = ['ready', 'hit', 'low', 'through', 'swish', 'missed'];
/**
 * Every moment shares the BATSMAN box, so the frame stays put as they change.
 */
const man = (moment) => () => svg(400, 390, batsman(moment), { box: BATSMAN });

export default {
  file: 'src/games/cricketShot/drawings.ts',
  drawings: {
    room: () => ground(),
    ball: () => svg(32, 32, ball(0, 0), { box: '-16 -16 32 32' }),
    ...Object.fromEntries(MOMENTS.map((moment) => [moment, man(moment)])),
  },
};
