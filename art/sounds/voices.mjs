// The help of the live show, read aloud from the words of its cards.
import { readFileSync } from 'node:fs';

const { twist } = JSON.parse(
  readFileSync(new URL('../../assets/translations/en-US.json', import.meta.url), 'utf8'),
);

/** Where the cards show a heart. */
const withoutHearts = (line) =>
  line
    .replace(/(you) ~1~/gi, '$1 love')
    .replace(/^~1~ (?=[A-Z])/, '')
    .replaceAll('~1~', 'favourite');
const cards = (...names) => names.flatMap((name) => Object.values(twist.helpCards[name])).map(withoutHearts);
const modes = ['mega', 'quick', 'practice'].flatMap((mode) => [
  twist[mode].toLowerCase(),
  twist[`${mode}About`],
]);

const voice = (name, lines) => ({
  path: `public/assets/audio/help_${name}.mp3`,
  bitrate: 32,
  // A full stop makes the voice pause.
  speech: lines
    .map((line) => line.replace(/[.!?]?$/, (end) => end || '.').replace(/(\d)s\b/g, '$1 second'))
    .join(' '),
});

const tournaments = cards('work', 'chosen', 'like');
export default [
  voice('home', modes),
  voice('tournament_list', tournaments),
  voice('contest_details', tournaments),
  voice('practice', cards('these', 'inShow')),
  voice('game_preference', cards('matters', 'based')),
];
