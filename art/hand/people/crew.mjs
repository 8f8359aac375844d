// People down to the chest, to stand together behind a board or a title.
import { at, fill, inked, line, svg } from '../draw.mjs';
import { head, PEOPLE, SKIN } from './portraits.mjs';

// Centred on the bridge of the nose, like the head; the coat goes down to y = 230.
export const personArt = (who, { mood, tilt = 0 } = {}) => {
  const { coat, skin } = PEOPLE[who];
  return (
    inked('M-24 40H28V92H-24Z', SKIN[skin].face) +
    fill('M-21 58Q6 80 26 56V90H-21Z', SKIN[skin].low) +
    inked('M-82 230V124Q-80 92 -46 84L-26 78Q2 106 30 78L50 84Q84 92 86 124V230Z', coat.face, 6) +
    fill('M50 88Q82 96 83 126V230H56Q66 150 50 88Z', coat.low) +
    line('M-68 128Q-66 104 -46 97', coat.high, 7) +
    at(0, 0, head(who, { mood }), { turn: tilt })
  );
};

// `crowd` lists [who, x, y, { mood, tilt, size }] from the back to the front.
export const crew = (width, height, crowd) =>
  svg(
    width,
    height,
    crowd
      .map(([who, x, y, { size = 0.84, ...more } = {}]) => at(x, y, personArt(who, more), { size }))
      .join(''),
    {
      name: 'crew',
    },
  );
