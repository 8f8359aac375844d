// Who has no code stays outside: a steel door with a hatch, and behind it somebody who decides.
import { at, C, dot, fill, inked, inkedDot, line } from '../draw.mjs';
import { head } from '../people/portraits.mjs';

const STEEL = { face: '#3D5374', high: '#7C96BC', low: '#2A3B57' };

const rivet = (x, y) => dot(x + 1, y + 1.5, 5, STEEL.low) + dot(x, y, 4.2, STEEL.high);
const plate = (x, y, w, h) =>
  fill(`M${x} ${y}h${w}v${h}h${-w}z`, STEEL.face) +
  fill(`M${x} ${y}h${w}v3h${3 - w}v${h - 3}h-3z`, STEEL.high) +
  fill(`M${x + w} ${y + h}h${-w}v-3h${w - 3}v${3 - h}h3z`, STEEL.low) +
  [x + 12, x + w - 12].map((left) => rivet(left, y + 12) + rivet(left, y + h - 12)).join('');

const [W, H] = [200, 106];
// 200 x 106 inside its ink. `open` is the share that the shutter leaves free.
export const hatch = ({ mood = 'busy', open = 1 } = {}) => {
  const edge = W * open;
  const shutter = () =>
    inked(`M${edge} 0H${W}V${H}H${edge}Z`, STEEL.face, 5) +
    fill(`M${edge + 2.5} 2.5h5V${H - 2.5}h-5z`, STEEL.high) +
    (W - edge > 36 ? line(`M${edge + 21} 34V72`, C.ink, 13) + line(`M${edge + 21} 34V72`, C.amber, 6) : '');
  return (
    inked(`M0 0H${W}V${H}H0Z`, C.ink, 14) +
    `<svg width="${W}" height="${H}" viewBox="0 0 ${W} ${H}">` +
    fill(`M0 0H${W}V${H}H0Z`, C.amberHi) +
    fill(`M0 0H${W}V12H12V${H}H0Z`, C.amberLo) +
    at(W / 2 - 2, 58, head('ravi', { mood }), { size: 1.12 }) +
    '</svg>' +
    (open < 1 ? shutter() : '')
  );
};

// 384 x 172. The lamp has the colour of the answer.
export const gate = ({ lamp = '#56657C', ...look } = {}) =>
  fill('M0 0H384V172H0Z', STEEL.low) +
  plate(8, 8, 368, 156) +
  at(92, 44, hatch(look)) +
  inkedDot(192, 20, 11, lamp, 4.5) +
  line('M186 19A7 7 0 0 1 191 14', C.white, 2.6, 'opacity=".8"');
