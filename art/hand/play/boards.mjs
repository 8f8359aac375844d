// What a game is played on: big toys with ink around them.
import { at, C, cutPath, dot, fill, inked, inkedDot, line, svg } from '../draw.mjs';

const MARKS = { right: 'M-15 1L-4 12L16 -12', wrong: 'M-12 -12L12 12M12 -12L-12 12' };
// It lies on a hole or on the marble in it.
export const mark = (answer) =>
  svg(64, 64, at(32, 32, line(MARKS[answer], C.ink, 17) + line(MARKS[answer], C.white, 8), { size: 0.86 }));

// It is as large as a tile, and what lies in it is a little smaller.
export const hole = () =>
  svg(64, 64, dot(32, 32, 27, '#C3B4F0') + dot(31, 30.6, 25.6, '#160B36') + dot(33, 33.6, 22.4, '#2B1A5C'));
// It takes any colour: its light and its shade are laid over it.
export const marble = () =>
  svg(
    64,
    64,
    inkedDot(32, 32, 25.8, 'currentColor', 4.6) +
      at(
        32,
        32,
        fill('M18 -16A24 24 0 0 1 -12 20.8Q14 14 18 -16Z', C.ink, 'opacity=".24"') +
          line('M-16 -4Q-15 -15 -4 -17', C.white, 5, 'opacity=".85"'),
      ),
  );

// A thought: the colours were there a moment ago.
const PUFFS = [54, 48, 57, 50, 55, 47, 56, 52, 49, 56, 50, 55];
export const thought = () => {
  const [from, to] = [62, 326];
  const third = (to - from) / 3;
  const spots = [0, 1, 2].flatMap((i) => [
    [from + i * third, from],
    [to, from + i * third],
    [to - i * third, to],
    [from, to - i * third],
  ]);
  const cloud = (grow, colour) =>
    spots.map(([x, y], i) => dot(x, y, PUFFS[i] + grow, colour)).join('') +
    fill(`M${from} ${from}H${to}V${to}H${from}Z`, colour);
  const bubble = (x, y, size) =>
    inkedDot(x, y, size, C.white, 5) +
    line(
      `M${x + size * 0.5} ${y - 1}Q${x + size * 0.5} ${y + size * 0.5} ${x - 1} ${y + size * 0.5}`,
      C.paperLo,
      3,
    );
  return svg(
    388,
    392,
    at(0, 6, cloud(5, C.ink)) +
      cloud(5, C.ink) +
      cloud(0, C.paperLo) +
      // Smaller by as much as it is moved, so that it stays within the cloud.
      at(-4, -4, cloud(-5.6, C.white)) +
      bubble(-92, 34, 7) +
      bubble(-62, 44, 11) +
      bubble(-22, 62, 16),
  );
};

// Domes that want to be pushed in. They lie apart from their tray, since each takes its colour from the page.
export const tray = () =>
  svg(
    388,
    396,
    inked(cutPath(380, 388, 26, 4, 4), '#3B2368', 7) +
      fill(cutPath(374, 372, 23, 7, 7), '#B79BF2') +
      fill('M30 7H381V12H32L12 32V379H7V30Z', C.white, 'opacity=".75"'),
  );
// Its shade is a narrow one: the lightest two colours are hard enough to tell apart.
export const dome = () =>
  svg(
    64,
    64,
    dot(34, 35.5, 30, '#7E5BC4') +
      inkedDot(32, 32, 27, 'currentColor', 4.6) +
      at(
        32,
        32,
        fill('M23.4 -9.5A25.2 25.2 0 0 1 -9.5 23.4Q19 20 23.4 -9.5Z', C.ink, 'opacity=".2"') +
          line('M-17 -5Q-16 -15 -5 -18', C.white, 4.4, 'opacity=".85"'),
      ),
  );

// It waits for an equation in chalk.
export const blackboard = () =>
  svg(
    480,
    350,
    line('M96 250L62 338M384 250L418 338M240 250V330', C.ink, 24) +
      line('M96 250L62 338M384 250L418 338M240 250V330', '#99623A', 13) +
      line('M92 254L60 336M380 254L414 336M236 254V328', '#D9A05B', 4) +
      inked(cutPath(472, 258, 24, 4, 12), '#99623A', 8) +
      fill(cutPath(464, 246, 21, 8, 16), '#C98A4E') +
      fill('M32 16H472V21H34L13 42V262H8V38Z', '#F0C48E') +
      inked(cutPath(428, 208, 12, 26, 34), '#17352F', 5) +
      // Somebody was bored in the last lesson.
      at(
        74,
        206,
        line('M0 -20L17 0L0 20L-17 0ZM0 -20V20M-17 0Q0 -12 17 0M0 20Q-8 26 2 30T14 26', C.white, 3) +
          at(
            332,
            2,
            line(
              'M-20 0A20 20 0 1 0 20 0A20 20 0 1 0 -20 0M-7 -5V-4M7 -5V-4M0 5Q-8 0 -13 8Q-4 12 0 7Q4 12 13 8Q8 0 0 5',
              C.white,
              3,
            ),
          ),
        { size: 0.92 },
      ).replace('<g ', '<g opacity=".34" ') +
      inked('M150 252H216V266H150Z', C.paper, 5) +
      inked('M150 252H216V258H150Z', C.indigo, 4) +
      inked('M232 258H266V266H232Z', C.white, 4) +
      inked('M276 258H296V266H276Z', C.amberHi, 4),
  );

// A picture hangs from it, as wide as the cord's field.
const CORD = 'M22 44L59 8L96 44';
export const cord = () =>
  svg(118, 40, line(CORD, C.ink, 5) + line(CORD, C.amberHi, 1.7) + inkedDot(59, 7, 4.2, C.steel, 2.2));
