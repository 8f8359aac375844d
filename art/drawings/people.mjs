// The player in his poses, whole, down to the belt, and looking over a board's edge; and everybody's portrait.
import { at } from '../hand/draw.mjs';
import { personArt } from '../hand/people/crew.mjs';
import { figureArt, peek } from '../hand/people/figure.mjs';
import { PEOPLE, portrait } from '../hand/people/portraits.mjs';
import { drawingOf, picture } from '../hand/picture.mjs';
import { bank, idCard, note, wallet } from '../hand/things.mjs';

// Hands, hair and what he holds may reach beyond the frame he stands in.
const FRAME = [-10, -12, 296];
const figure = (name, art) => picture(`people/${name}.svg`, 592, [...FRAME, 376], art);
const bust = (name, art) => picture(`people/${name}_bust.svg`, 592, [...FRAME, 250], art);

// Down to the belt he stands behind popups.
const WHOLE = ['stand', 'wave', 'point', 'thumb', 'hold', 'phone', 'shrug', 'sad', 'cheer', 'run'];
const BEHIND = ['wave', 'point', 'thumb', 'hold', 'shrug', 'sad', 'cheer'];
const MOODS = ['calm', 'proud', 'glad', 'joy', 'keen', 'busy', 'sad', 'shock'];
const LIFTED = { note, wallet, bank, id_card: idCard };

// Everybody has come to hear the new player's name.
const CROWD = [
  ['jaspal', 76, 96, { mood: 'glad', tilt: 4 }],
  ['lata', 208, 82, { mood: 'glad' }],
  ['kabir', 336, 98, { mood: 'joy', tilt: -5 }],
  ['isha', 20, 262, { mood: 'joy', tilt: 6 }],
  ['zoya', 116, 200, { mood: 'glad', tilt: 3 }],
  ['dev', 302, 204, { mood: 'shock', tilt: -4 }],
  ['meera', 392, 266, { mood: 'glad', tilt: -6 }],
];
const crowd = () => CROWD.map(([who, x, y, how]) => at(x, y, personArt(who, how), { size: 0.84 })).join('');

// Hair may stand out above a portrait's tile.
const face = (name, who, mood) =>
  picture(`people/${name}.svg`, 200, [0, -12, 100, 112], () => drawingOf(portrait(who, { mood })));

export default [
  ...WHOLE.map((pose) => figure(pose, () => figureArt(pose))),
  ...BEHIND.map((pose) => bust(pose, () => figureArt(pose))),
  ...Object.entries(LIFTED).map(([name, { art }]) =>
    bust(`hold_${name}`, () => figureArt('hold', { thing: art })),
  ),
  ...MOODS.map((mood) =>
    picture(`people/peek_${mood}.svg`, 520, [0, 0, 260, 206], () => drawingOf(peek({ mood }))),
  ),
  ...MOODS.map((mood) => face(`ravi_${mood}`, 'ravi', mood)),
  ...Object.keys(PEOPLE)
    .filter((who) => who !== 'ravi')
    .map((who) => face(who, who)),
  picture('people/crowd.svg', 1080, [0, -44, 412, 434], crowd),
];
