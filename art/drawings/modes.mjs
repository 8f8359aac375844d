// Kinds of contests, each an emblem of its own.
import { at, C, fill, inked, lessInk, line } from '../hand/draw.mjs';
import { figureArt } from '../hand/people/figure.mjs';
import { head } from '../hand/people/portraits.mjs';
import { picture } from '../hand/picture.mjs';
import { cup } from '../hand/things.mjs';

// Guaranteed: this cup cannot go under.
const guaranteed = () => {
  // Half an ellipse about 160, 218: the ends lie 248 apart, twice the radius of 124. A half of 1
  // sweeps over the top, the far side of the ring, and 0 sweeps below, the near side. The cup is
  // painted between the two, so it sits inside. Ink of 60 under paper of 46 leaves an outline of
  // 7.
  const ring = (half, colour, width) =>
    `<path d="M36 218A124 50 0 0 ${half} 284 218" fill="none" stroke="${colour}" stroke-width="${width}"/>`;
  // Drawn about its own middle, so turn tilts it on the spot to follow the curve: 28 at the left,
  // -28 at the right.
  const band = (x, y, turn) =>
    at(x, y, inked('M-19 -27H19V27H-19Z', C.red, 6) + fill('M-15 -23H15V-13H-15Z', C.redHi), { turn });
  return (
    ring(1, C.ink, 60) +
    ring(1, C.paper, 46) +
    at(40, -6, lessInk(cup.art(), 0.6), { size: 3.75 }) +
    ring(0, C.ink, 60) +
    ring(0, C.paper, 46) +
    line('M40 234A124 50 0 0 0 280 234', C.paperLo, 12) +
    band(72, 254, 28) +
    band(160, 268, 0) +
    band(248, 254, -28) +
    inked('M8 292Q34 272 60 292T112 292T164 292T216 292T268 292T312 288V302L298 316H8Z', C.blue, 7) +
    line('M24 306H70M106 306H170M212 306H270', C.blueHi, 5)
  );
};

/**
 * The bolt comes last, to lie over both heads.
 */
const versus = () =>
  inked(
    'M160 18L196 62L252 40L240 96L304 112L258 156L300 206L238 212L244 272L190 244L160 304L130 244L76 272L82 212L20 206L62 156L16 112L80 96L68 40L124 62Z',
    C.indigo,
    7,
  ) +
  fill('M160 30L192 72L244 52L232 102L292 116L248 156L288 200L230 204L234 258L186 234L160 288Z', C.indigoLo) +
  at(90, 172, head('ravi', { mood: 'keen' }), { size: 1.16, turn: 7 }) +
  at(232, 172, head('kabir', { mood: 'keen', left: true, as: { top: 'turban' } }), { size: 1.16, turn: -7 }) +
  inked('M172 10L136 82H158L144 140L192 64H168L186 10Z', C.amberHi, 7);

// A cup for giants. He is up there already.
const mega = () => {
  // Rungs climb 28 and shift 9 to the right, as the rails lean. Widths 16 and 6 leave an edge of
  // 5.
  const ladder = (colour, width) =>
    line('M34 312L84 158M62 316L112 162M42 288H70M51 260H79M60 232H88M69 204H97M78 176H106', colour, width);
  return (
    at(82, 5, figureArt('cheer'), { size: 0.6 }) +
    at(46, 112, lessInk(cup.art(), 0.6), { size: 3.4 }) +
    ladder(C.ink, 16) +
    ladder(C.paper, 6)
  );
};

/**
 * Passes the drawing on uncalled.
 */
const mode = (name, art) => picture(`contest/${name}_mode.webp`, 320, [0, 0, 320, 320], art);

export default [mode('guaranteed', guaranteed), mode('head_to_head', versus), mode('mega', mega)];
