// A player's own tournament: the stall that he opens, and what he needs to run it.
import { goat, helmet, pigeon } from '../hand/animals.mjs';
import { gate, hatch } from '../hand/custom/gate.mjs';
import { stall } from '../hand/custom/stall.mjs';
import { bill, CHATS, chair, scissors, TIERS, tier } from '../hand/custom/things.mjs';
import { at, C, fill, inked, line } from '../hand/draw.mjs';
import { personArt } from '../hand/people/crew.mjs';
import { figureArt } from '../hand/people/figure.mjs';
import { drawingOf, picture } from '../hand/picture.mjs';
import { scene } from '../hand/places/scenes.mjs';
import {
  aim,
  bell,
  calendar,
  clock,
  coin,
  cup,
  horn,
  medal,
  pad,
  points,
  sand,
  ticket,
} from '../hand/things.mjs';

// More and more come to look, and in the end one of them has a job.
const visitor = (x, wears = '') => at(x, -164, pigeon({ wears }), { size: 0.42 });
const one = visitor(64);
const two = visitor(-66) + one;
const first = () => medal.art(1);

const STALLS = {
  entry: { goods: [cup.art, ticket.art, coin.art, first], extra: one },
  game: { goods: [aim.art, pad.art, points.art, cup.art], mood: 'keen', extra: two },
  time: {
    goods: [calendar.art, clock.art, sand.art, bell.art],
    mood: 'busy',
    extra: visitor(-66) + visitor(64, helmet()),
  },
  preview: { goods: [cup.art, ticket.art, horn.art, first], mood: 'joy', extra: one },
  // Above it stands a key.
  host: { goods: [cup.art, ticket.art, coin.art, first] },
};

/** It stands behind the counter as if it were its own, and eats the bulbs' wire. */
const hoof = (x) =>
  inked(`M${x - 15} -8Q${x} -16 ${x + 15} -8V12H${x + 3}L${x} 4L${x - 3} 12H${x - 15}Z`, '#5A4638', 5);
const WIRE = 'M4 -38Q24 -24 42 -30T72 -26T86 -14';
const intruder = () =>
  inked('M-30 -62Q-38 -30 -64 -16V4H64V-16Q38 -30 30 -62Z', C.paper, 5) +
  fill('M27 -56Q36 -28 61 -14V2H30Q38 -30 16 -50Z', C.paperLo) +
  at(0, -66, goat(), { size: 0.66 }) +
  line(WIRE, C.ink, 10) +
  line(WIRE, C.white, 4.5) +
  hoof(-48) +
  hoof(48) +
  at(
    84,
    -5,
    inked('M-9 -10H9V6L5 10H-9Z', C.red, 4.5) +
      line('M-4 12V19M4 12V19', C.ink, 7) +
      line('M-4 12V18M4 12V18', C.steel, 3.5),
    { turn: -14 },
  );

const note = () =>
  at(51, 4, bill()) +
  at(2, 134, bill(-1), { size: 1.2, turn: -4 }) +
  at(196, 124, bill(1), { size: 1.2, turn: 4 }) +
  at(171, 118, at(-32, -32, scissors.art()), { size: 1, turn: 90 });

const CREW = [
  ['jaspal', 46, { mood: 'joy', tilt: 6 }],
  ['meera', 130, { mood: 'glad', tilt: -4 }],
  ['dev', 214, { mood: 'shock' }],
  ['isha', 296, { mood: 'joy', tilt: -6 }],
];
const crew = () => CREW.map(([who, x, how]) => at(x, 54, personArt(who, how), { size: 0.5 })).join('');

/** Behind the hatch sits somebody who decides. The lamp has the colour of the answer. */
const GATES = {
  busy: { mood: 'busy' },
  found: { mood: 'joy', lamp: C.green },
  wrong: { mood: 'sad', open: 0.84, lamp: C.red },
};

const SEATS = [56, 147, 238, 329];
const audience = () =>
  SEATS.map((x) => `<ellipse cx="${x}" cy="137" rx="47" ry="8" fill="#0a1018"/>${at(x, 138, chair())}`).join(
    '',
  ) +
  at(142, 90, pigeon(), { size: 0.62 }) +
  at(334, 90, pigeon(), { size: 0.62, flip: true });

const tile = (name, art) => picture(`custom/${name}.svg`, 64, [0, 0, 64, 64], art);

export default [
  picture('custom/terrace.webp', 1080, [-120, 184, 412, 300], () =>
    drawingOf(scene('terrace', { bare: true })),
  ),
  // It stands on the upper edge of a board, and its keeper holds on to it.
  ...Object.entries(STALLS).map(([step, options]) =>
    picture(`custom/stall_${step}.svg`, 600, [-118, -218, 236, 230], () => stall(options)),
  ),
  picture('custom/stall_cancelled.svg', 600, [-118, -218, 236, 234], () => stall({ inside: intruder() })),
  ...Object.entries(GATES).map(([answer, look]) =>
    picture(`custom/gate_${answer}.svg`, 1008, [0, 0, 384, 172], () => gate(look)),
  ),
  picture('custom/hatch.svg', 520, [-8, -8, 216, 122], () => hatch({ mood: 'calm' })),
  picture('custom/audience.svg', 1008, [0, 0, 384, 148], audience),
  picture('people/hold_scissors_bust.svg', 592, [-10, -12, 296, 250], () =>
    figureArt('hold', { thing: scissors.art }),
  ),
  picture('custom/cut_note.svg', 900, [-8, -6, 358, 250], note),
  picture('custom/crew.svg', 880, [0, 0, 336, 104], crew),
  tile('scissors', scissors.art),
  ...TIERS.map(([name], place) => tile(name.toLowerCase().replace(' ', '_'), () => tier.art(place))),
  ...Object.entries(CHATS).map(([name, chat]) => tile(name.toLowerCase(), chat.art)),
];
