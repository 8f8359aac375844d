// What the night city is built from: blocks of flats, water tanks, bulbs on a wire, a fair.
import { at, C, dice, dot, fill, line, round } from '../draw.mjs';

// Windows of one colour are one path: a whole street stays light to ship.
export const block = (x, y, w, h, [c, lit], seed) => {
  const d = dice(seed),
    panes = { off: '', on: '', tv: '' };
  // Windows start above y = 470 at the latest, though the wall runs on to y + h. A block at -10,
  // 330, 62 wide and 240 high, gets columns at 0, 14 and 28 and eight rows from 344 to 463.
  for (let j = y + 14; j < Math.min(y + h, 480) - 10; j += 17)
    for (let i = x + 10; i < x + w - 10; i += 14) {
      // One roll per window, row by row, so another width shifts the rolls of the rows below and
      // relights them. A roll of 0.5 stays dark, 0.7 is lit, 0.95 goes to `tv`.
      const v = d();
      panes[v > 0.9 ? 'tv' : v > 0.62 ? 'on' : 'off'] += `M${i} ${j}h7v9h-7z`;
    }
  return (
    fill(`M${x} ${y}h${w}v${h}h${-w}z`, c) +
    fill(`M${x} ${y}h${w}v4h${3 - w}v${h - 4}h-3z`, lit) +
    fill(panes.off, lit, 'opacity=".5"') +
    fill(panes.on, C.amberHi) +
    fill(panes.tv, C.blueHi)
  );
};
/**
 * 0, 0 is the ground between its feet and the body rises to -47, so x, y is a point on a roof.
 */
export const tank = (x, y, s, c = '#1A2438', hi = '#3D5280') =>
  at(
    x,
    y,
    line('M-12 0V-8M12 0V-8', c, 4) +
      fill('M-18 -8V-34Q-18 -40 -8 -42H8Q18 -40 18 -34V-8Z', c) +
      fill('M-18 -8V-34Q-18 -40 -8 -42H-4Q-11 -38 -11 -32V-8Z', hi) +
      line('M-17 -17H17M-17 -26H17', hi, 2, 'opacity=".6"') +
      fill('M-7 -42V-47H7V-42Z', c),
    { size: s },
  );
/**
 * `sag` moves the control point of the curve, so the wire hangs down by half of it: from y = 330
 * to 322 with a sag of 96, the middle lies at 374, 48 below the straight line.
 */
export const bulbs = (x1, y1, x2, y2, sag, n) => {
  // The same curve as the one drawn below, worked out for a share t of the way. Both must change
  // together, or the bulbs leave the wire.
  const spot = (t) => [
    (1 - t) ** 2 * x1 + (2 * t * (1 - t) * (x1 + x2)) / 2 + t * t * x2,
    (1 - t) ** 2 * y1 + 2 * t * (1 - t) * ((y1 + y2) / 2 + sag) + t * t * y2,
  ];
  return (
    line(`M${x1} ${y1}Q${(x1 + x2) / 2} ${(y1 + y2) / 2 + sag} ${x2} ${y2}`, '#0A1018', 2) +
    Array.from({ length: n }, (_, i) => {
      // Half a step in from both ends, so two wires that share an end don't put two bulbs there.
      const [x, y] = spot((i + 0.5) / n),
        c = [C.amberHi, C.redHi, C.greenHi, C.blueHi][i % 4];
      return dot(x, y + 5, 8, c, 'opacity=".18"') + dot(x, y + 5, 3.6, c);
    }).join('')
  );
};

export const pavilion = (x, y, s) =>
  at(
    x,
    y,
    fill('M-2 0H82V200H-2Z', '#162245') +
      fill('M-6 -6H86V4H-6Z', '#2C437C') +
      [
        [14, 0.7],
        [40, 1.15],
        [66, 0.7],
      ]
        .map(([i, k]) =>
          at(
            i,
            -6,
            fill('M-16 0V-5H16V0ZM-13 -5V-20H-9V-5ZM13 -5V-20H9V-5Z', '#2C437C') +
              fill('M-9 -5V-17Q0 -24 9 -17V-5Z', C.amberHi) +
              fill('M-17 -20Q-17 -38 0 -44Q17 -38 17 -20Z', '#3E5CA0') +
              fill('M4 -42Q17 -38 17 -20H8Q10 -34 4 -42Z', '#2C437C') +
              line('M0 -44V-52', '#3E5CA0', 2.4),
            { size: k },
          ),
        )
        .join('') +
      [0, 1, 2]
        .map((i) =>
          fill(
            `M${8 + i * 24} 46V22Q${17 + i * 24} 8 ${26 + i * 24} 22V46Z`,
            i === 1 ? '#263A6C' : C.amberHi,
          ),
        )
        .join(''),
    { size: s },
  );
/**
 * x, y is the hub; the feet stand 70 * s below it.
 */
export const wheel = (x, y, s) =>
  at(
    x,
    y,
    line('M0 0L-24 70M0 0L24 70', '#3E5CA0', 4) +
      `<circle r="44" fill="none" stroke="#3E5CA0" stroke-width="4"/><circle r="30" fill="none" stroke="#2C437C" stroke-width="2.500"/>` +
      Array.from({ length: 10 }, (_, i) => {
        // Ten steps of 36 degrees. With five colours, cabins opposite each other are alike. They
        // get a place but no turn, so they hang upright.
        const a = (i * Math.PI) / 5,
          u = Math.cos(a),
          v = Math.sin(a);
        return (
          line(`M0 0L${round(u * 44)} ${round(v * 44)}`, '#2C437C', 2) +
          at(u * 44, v * 44, fill('M-6 0H6L4 9H-4Z', [C.red, C.amber, C.green, C.blue, C.indigoHi][i % 5]))
        );
      }).join('') +
      dot(0, 0, 6, C.amberHi),
    { size: s },
  );
export const arcade = (x, y) =>
  at(
    x,
    y,
    fill('M0 0H76V200H0Z', '#1B1D4A') +
      fill('M-5 -4H81V4H-5Z', C.indigoLo) +
      fill('M8 14H68V44H8Z', C.ink) +
      fill('M11 17H65V41H11Z', C.indigo) +
      at(25, 29, fill('M-8 -3H-3V-8H3V-3H8V3H3V8H-3V3H-8Z', C.white)) +
      dot(46, 32, 4.6, C.amberHi) +
      dot(56, 25, 4.6, C.red) +
      [0, 1, 2, 3, 4, 5]
        .map((i) => fill(`M${2 + i * 12} 54h12v9q-6 6 -12 0Z`, i % 2 ? C.paper : C.red))
        .join(''),
  );
