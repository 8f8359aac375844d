// A night match: the ground, the bat, and the man who holds it.
import { at, C, dice, dot, fill, inked, inkedDot, line, round, svg } from '../draw.mjs';
import { arm, face, figureArt } from '../people/figure.mjs';
import { POSES } from '../people/poses.mjs';
import { ROOM } from './rooms.mjs';

const TEAL = ['#0A4853', '#0C5F6B', '#1C828C', '#25A0A8'];
const GRASS = ['#2F9150', '#3BA55D'];

const crowd = () => {
  const roll = dice(5);
  // The keys are the fill colours, and their order is what the index below picks from. People of
  // one colour share a path, so 320 of them make four paths.
  const paths = { '#1C828C': '', '#2FA3A9': '', '#F2B84B': '', '#E9747C': '' };
  const colours = Object.keys(paths);
  for (let row = 0; row < 5; row++)
    for (let x = -50 + (row % 2) * 8; x < 970; x += 16) {
      // Two rolls a person, first the colour, then the height. A roll of 0.93 gives index 2; those
      // up to 0.5 fall to index 0.
      const lot = roll();
      const colour = colours[lot > 0.95 ? 3 : lot > 0.9 ? 2 : lot > 0.5 ? 1 : 0];
      const y = round(160 + row * 17 - roll() * 4);
      paths[colour] += `M${x} ${y}a5 5 0 0 1 10 0v3h3v9h-16v-9h3z`;
    }
  return colours.map((colour) => fill(paths[colour], colour, 'opacity=".8"')).join('');
};

/**
 * `to` is the middle of the light on the ground: the cone widens from 80 at the lamps to 380 at y
 * = 412. It comes first, so mast and lamps lie over it.
 */
const floodlight = (x, to) =>
  fill(`M${x - 40} 30H${x + 40}L${to + 190} 412H${to - 190}Z`, C.white, 'opacity=".07"') +
  fill(`M${x - 5} 40H${x + 5}V170H${x - 5}Z`, TEAL[0]) +
  fill(`M${x - 46} -8H${x + 46}V44H${x - 46}Z`, TEAL[0]) +
  [0, 1]
    .map((row) => [0, 1, 2, 3].map((i) => dot(x - 33 + i * 22, 6 + row * 23, 8, '#EFFFF6')).join(''))
    .join('');

/**
 * Painted from back to front: the band at 236 covers the lower edge of the crowd's last row, and
 * `more` comes last, on top of the pitch.
 */
export const ground = (more = '') =>
  svg(
    915,
    412,
    fill('M-60 -90H975V530H-60Z', TEAL[1]) +
      dot(470, 170, 300, TEAL[2], 'opacity=".6"') +
      dot(470, 170, 210, TEAL[3], 'opacity=".7"') +
      fill('M-60 148Q457 118 975 148V270H-60Z', TEAL[0]) +
      crowd() +
      floodlight(540, 440) +
      floodlight(752, 620) +
      fill('M-60 236H975V262H-60Z', '#0E3A4A') +
      fill('M-60 236H975V240H-60Z', TEAL[3]) +
      fill('M-60 260H975V530H-60Z', GRASS[0]) +
      [0, 2, 4, 6]
        .map((i) =>
          fill(
            `M${-40 + i * 140} 260H${90 + i * 140}L${30 + (i - 3) * 190 + 440} 530H${-160 + (i - 3) * 190 + 440}Z`,
            GRASS[1],
          ),
        )
        .join('') +
      fill('M150 338H744L776 384H112Z', '#E2BE7C') +
      fill('M150 338H744L747 342H146Z', '#F6DDA6') +
      line('M610 340L624 382', C.white, 4) +
      more,
    { box: ROOM },
  );

// Its handle lies at 0, 0, its blade to the right before it is turned. The shade stays below.
const bat = (x, y, turn) => {
  // Past 90 degrees the bat is upside down, so its lower edge is the one at negative y. At 168 the
  // sign turns to -1; at -56 it stays 1.
  const below = Math.abs(turn) > 90 ? -1 : 1;
  return at(
    x,
    y,
    inked('M-16 -6H34V6H-16Z', C.indigo, 4.6) +
      line('M-9 -4L-5 4M0 -4L4 4M9 -4L13 4', C.indigoHi, 2.6) +
      inked('M40 -15Q26 -13 26 0T40 15H128Q140 15 140 0T128 -15Z', '#F0C48E', 5) +
      fill(
        `M30 ${below * 4}H137.5Q136 ${below * 12.5} 128 ${below * 12.5}H40Q32 ${below * 12} 30 ${below * 4}Z`,
        '#C98A4E',
      ) +
      line(`M42 ${below * -8}H112`, C.white, 3.6, 'opacity=".8"'),
    { turn },
  );
};

// He looks to the left. One arm lies behind the bat's handle, the other before it. A swing is three pictures.
const legs = [
  { joints: '114,250 74,286 60,338', flip: true },
  { joints: '148,250 178,292 188,338', flip: true },
];
/**
 * Three joints within 10 units leave next to nothing of an arm: `batsman` draws the real one
 * itself, after the bat.
 */
const hidden = { joints: '131,200 131,205 131,210' };
/**
 * `left` goes into the pose, `right` is drawn over the bat. `bat` holds x, y and turn, close to
 * the last joint of `right`, so a hand and the bat have to be moved together.
 */
const ARMS = {
  ready: { lean: 3, left: '98,164 78,214 138,208', right: '164,164 204,204 166,192', bat: [160, 194, -56] },
  hit: { lean: 8, left: '98,164 58,196 44,186', right: '164,164 140,222 64,200', bat: [52, 190, 168] },
  low: { lean: 4, left: '98,164 60,208 56,222', right: '164,164 138,236 74,232', bat: [64, 222, 142] },
  through: { lean: 12, left: '98,162 62,132 76,94', right: '164,164 142,132 96,100', bat: [84, 92, -112] },
};
// A swing is two pictures: the bat at the ball, or through the air, and then behind his head.
const SWING = {
  ready: { ...ARMS.ready, mood: 'keen', tilt: -2 },
  hit: { ...ARMS.hit, mood: 'joy', tilt: 8 },
  low: { ...ARMS.low, mood: 'joy', tilt: 8 },
  through: { ...ARMS.through, mood: 'glad', tilt: 8 },
  swish: { ...ARMS.hit, mood: 'busy', tilt: 4 },
  missed: { ...ARMS.through, mood: 'sad', tilt: 12 },
};
// `figureArt` is asked for a pose by its name, so the swings are entered in the shared POSES when
// this module loads. A pose of the same name already there would be replaced.
for (const [name, { mood, tilt, lean, left }] of Object.entries(SWING))
  POSES[name] = { mood, tilt, lean, far: hidden, near: { joints: left, flip: true }, legs };

// His feet stand at 0, 0.
export const batsman = (moment) => {
  // The pose carries the same `lean`, so face, bat and arm are turned by it here, around 131, 250,
  // to stay with the body. Point 131, 356 of the figure then becomes 0, 0.
  const { mood, tilt, lean, right, bat: held } = SWING[moment];
  const above = face(mood, { tilt, left: true }) + bat(...held) + arm({ joints: right });
  return at(-131, -356, `${figureArt(moment)}<g transform="rotate(${lean} 131 250)">${above}</g>`);
};

/**
 * x, y, width and height of a view: it reaches from -260 to 140 across, and to 20 below his feet.
 */
export const BATSMAN = '-260 -370 400 390';

export const ball = (x, y, r = 13) =>
  inkedDot(x, y, r, C.red, 4) +
  at(
    x,
    y,
    line('M-3.4 10Q5 4 6 -9.6M1 11.4Q10 5 10.6 -6', C.white, 2.2, 'stroke-dasharray="2.5 3"') +
      line('M-7 -2Q-6 -7 -1 -8', C.redHi, 3),
    { size: r / 13 },
  );
