// A square toy that the player holds: an inked frame with a thick side, and a floor sunk into it.
import { C, cutPath, fill, inked, line, svg } from '../draw.mjs';

const ROOM = 336;
let count = 0;
// `floor` is drawn from 0, 0 to 336, 336.
export const tray = ({ face, high, low, ground, rim = 16, deep = 14, cut = 24 }, floor) => {
  const room = ROOM;
  const size = room + 2 * rim;
  const inner = cut - 10;
  const hole = cutPath(room, room, inner, rim, rim);
  const id = `tray${++count}`;
  const art =
    inked(cutPath(size, size + deep, cut), low, 7) +
    fill(cutPath(size, size, cut), face) +
    line(`M3.5 ${size - 4}V${cut + 1}L${cut + 1} 3.500H${size - 4}`, high, 3.5) +
    fill(hole, ground) +
    `<clipPath id="${id}"><path d="${hole}"/></clipPath><g clip-path="url(#${id})"><g transform="translate(${rim} ${rim})">${floor}</g></g>` +
    line(
      `M${rim + 5} ${rim + room - 4}V${rim + inner + 2}L${rim + inner + 2} ${rim + 5}H${rim + room - 4}`,
      C.ink,
      7,
      'opacity=".28"',
    ) +
    line(hole, C.ink, 7);
  return svg(size + 8, size + deep + 8, art, { name: 'tray', box: `-4 -4 ${size + 8} ${size + deep + 8}` });
};
