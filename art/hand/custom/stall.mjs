// Whoever makes a tournament keeps a stall: a striped awning, a counter, and not quite room for one grown man.
// The counter is the upper edge of the board below; its middle is 0, 0. About 230 wide and 200 high.
import { at, C, cutPath, fill, inked, lessInk, round } from '../draw.mjs';
import { kiteSign } from '../logo.mjs';
import { peek } from '../people/figure.mjs';
import { drawingOf } from '../picture.mjs';

const STRIPES = 8;
const [RIDGE, EAVES] = [-164, -118];
const across = (i, half) => round(-half + (i * 2 * half) / STRIPES);

const stripe = (_, i) => {
  const [a, b, c, d] = [across(i, 92), across(i + 1, 92), across(i, 112), across(i + 1, 112)];
  const hang = `M${c} ${EAVES}V${EAVES + 8}Q${c} ${EAVES + 22} ${(c + d) / 2} ${EAVES + 22}T${d} ${EAVES + 8}V${EAVES}Z`;
  const [face, low] = i % 2 ? [C.paper, C.paperLo] : [C.red, C.redLo];
  return { hang, face: fill(`M${a} ${RIDGE}H${b}L${d} ${EAVES}H${c}Z`, face) + fill(hang, low) };
};
const awning = () => {
  const stripes = Array.from({ length: STRIPES }, stripe);
  return (
    inked(`M-92 ${RIDGE}H92L112 ${EAVES}H-112Z${stripes.map(({ hang }) => hang).join('')}`, C.red, 10) +
    stripes.map(({ face }) => face).join('') +
    fill(`M-92 ${RIDGE}H92L94 ${RIDGE + 5}H-94Z`, C.white, 'opacity=".5"') +
    fill(`M69 ${RIDGE}H92L112 ${EAVES}H84Z`, C.ink, 'opacity=".16"')
  );
};

const sign = () =>
  inked(cutPath(64, 34, 9, -32, RIDGE - 30), C.indigo, 5) +
  fill(`M-20.5 ${RIDGE - 27.5}H29.500V${RIDGE - 24}H-24Z`, C.indigoHi) +
  kiteSign(0, RIDGE - 12.5, 0.92, C.indigo);

const post = (x) =>
  inked(`M${x - 5} 6V-100H${x + 5}V6Z`, C.amber, 4.5) + fill(`M${x + 1} 6V-100H${x + 3}V6Z`, C.amberLo);

// `goods` are up to four things on the shelf behind him, from the left.
const SHELF = [-70, -44, 44, 70];
const room = (goods) =>
  fill('M-92 4V-116H92V4Z', '#2A2C66') +
  fill('M-92 -116H92V-84H-92Z', '#1C1D4A') +
  fill('M-92 -46H92V-40H-92Z', '#4A4CA6') +
  fill('M-92 -40H92V-34H-92Z', '#1C1D4A') +
  goods.map((thing, i) => at(SHELF[i] - 12, -70, lessInk(thing(), 0.8), { size: 0.38 })).join('');

// Whoever else stands behind the counter is given as `inside`, above 0, 0. The keeper comes without an `svg` of his own:
// `svgo` would tell that one where he stands, and web views before 134 don't heed it there.
const keeper = (mood) => at(-94, -131, drawingOf(peek({ mood })), { size: 0.72 });
export const stall = ({ mood = 'glad', inside = '', goods = [], extra = '' } = {}) =>
  room(goods) + post(-96) + post(96) + awning() + sign() + (inside || keeper(mood)) + extra;
