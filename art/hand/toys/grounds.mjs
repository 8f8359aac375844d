// Where the games of leisure are played: the cover's stage, as wide as a phone held across. Flat, without ink, quieter than the game.

import { GAMES } from '../covers.mjs';
import { C, dot, fill, svg } from '../draw.mjs';
import { ROOM } from '../play/rooms.mjs';

const FLOOR = 336;

// `x`, `y` is the middle of the play, `wall` hangs behind it, `more` stands on the floor.
export const ground = (game, { x = 446, y = 190, reach = 210, wall = '', more = '' } = {}) => {
  const [low, mid, high] = GAMES[game].tones;
  return svg(
    915,
    412,
    fill('M-60 -90H975V530H-60Z', low) +
      dot(x, y, reach * 1.36, mid, 'opacity=".45"') +
      dot(x, y, reach, mid) +
      wall +
      fill(`M-60 ${FLOOR}H975V530H-60Z`, low) +
      fill(`M-60 ${FLOOR}H975V530H-60Z`, C.ink, 'opacity=".34"') +
      `<ellipse cx="${x}" cy="${FLOOR + 40}" rx="270" ry="26" fill="${high}"/>` +
      more,
    { box: ROOM },
  );
};
