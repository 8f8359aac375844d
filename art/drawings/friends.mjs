// Friends: one who climbs three steps, those who are not here yet, and the first bonus.
import { at } from '../hand/draw.mjs';
import { buddies } from '../hand/friends/buddy.mjs';
import { contact } from '../hand/friends/post.mjs';
import { personArt } from '../hand/people/crew.mjs';
import { drawingOf, picture } from '../hand/picture.mjs';
import { coin, pad, phone } from '../hand/things.mjs';

// What he has in hand tells which step it is. At the top somebody waits for him.
const climber = (step, mood, what, x = 50, more = () => '') =>
  picture(
    `friends/${step}.svg`,
    402,
    [-8, -40, 150, 170],
    () =>
      more() +
      at(x, 80, personArt('kabir', { mood }), { size: 0.55 }) +
      at(x + 20, 92, what.art(), { size: 0.64 }),
  );

export default [
  climber('signs_up', 'calm', phone),
  climber('plays', 'glad', pad),
  climber('adds_cash', 'joy', coin, 78, () =>
    at(28, 68, personArt('ravi', { mood: 'joy', tilt: -4 }), { size: 0.5 }),
  ),
  picture('friends/contact.svg', 138, [0, 0, 100, 100], () => drawingOf(contact())),
  picture('friends/bonus.svg', 1120, [0, 0, 400, 256], () => at(22, 6, buddies())),
];
