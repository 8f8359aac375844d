// One small scene per mini-game: every game is a number on the same stage, in a light of its own.
// Drawn for 120 x 120, to be understood there without a word. The stage goes on above and below for taller cards.
import { C, dot, fill, svg } from './draw.mjs';
import { birdGame, catchTheGifts, circleShot, cricketShot } from './games/aiming.mjs';
import { colorClash, recallColors, whatTheColor } from './games/colours.mjs';
import { findTheFraud, pikPick, sameOrNot } from './games/looking.mjs';
import { cubyCounty, numberFinder, wrongMath } from './games/numbers.mjs';
import { blitzVeroRodur, quickCarrom, threeCardMonte } from './games/table.mjs';

const stage = ([low, mid, high]) =>
  fill('M-90 -120H210V240H-90Z', low) +
  dot(60, 54, 72, mid, 'opacity=".5"') +
  dot(60, 54, 50, mid) +
  fill('M-90 97H210V240H-90Z', low) +
  fill('M-90 97H210V240H-90Z', C.ink, 'opacity=".3"') +
  `<ellipse cx="60" cy="103" rx="54" ry="11" fill="${high}"/>`;

// `tones` are wall, halo and lit floor, here and in the round.
export const GAMES = {
  colorClash: { tones: ['#A9482B', '#E9814C', '#FFB98A'], art: colorClash },
  numberFinder: { tones: ['#86203E', '#C93D55', '#F4838A'], art: numberFinder },
  sameOrNot: { tones: ['#9C5F10', '#E0A02E', '#FFD983'], art: sameOrNot },
  wrongMath: { tones: ['#125847', '#2A9675', '#7FD9B4'], art: wrongMath },
  findTheFraud: { tones: ['#155E92', '#3AA0DC', '#A5DDFF'], art: findTheFraud },
  cubyCounty: { tones: ['#6B1F63', '#B5479B', '#F29AD9'], art: cubyCounty },
  whatTheColor: { tones: ['#5B3A94', '#9570D6', '#D9C2FF'], art: whatTheColor },
  pikPick: { tones: ['#2A4180', '#5577CC', '#A9BFF7'], art: pikPick },
  recallColors: { tones: ['#24174F', '#4A3092', '#8667D8'], art: recallColors },
  circleShot: { tones: ['#8C3D0C', '#E07A27', '#FFC084'], art: circleShot },
  cricketShot: { tones: ['#0C5F6B', '#25A0A8', '#7BD66F'], art: cricketShot },
  birdGame: { tones: ['#2D7F63', '#5CC38A', '#B7F0B0'], art: birdGame },
  quickCarrom: { tones: ['#4A2418', '#7E4226', '#B8733F'], art: quickCarrom },
  catchTheGifts: { tones: ['#16224A', '#31508F', '#5F86D2'], art: catchTheGifts },
  blitzVeroRodur: { tones: ['#3F5B12', '#86AE2C', '#D3EE7C'], art: blitzVeroRodur },
  threeCardMonte: { tones: ['#273444', '#4E637E', '#8DA6C6'], art: threeCardMonte },
};

// `box` shows more of the stage: a taller card has room for a title above.
export const cover = (game, { box = '0 0 120 120' } = {}) =>
  svg(120, 120, stage(GAMES[game].tones) + GAMES[game].art(), { name: 'cover', fit: 'xMidYMax slice', box });
