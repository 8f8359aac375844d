/*
 * Plays one dealt pile through the shared rules of play and compares verdicts, the state drawn
 * from the touches, and the times at which the next grid comes. The play is never changed in
 * place: each call returns a new one, which the next call must be given.
 */
import { expect, test } from 'vitest';
import { beginPlay, dealPile, type Play, playAt, shown, touched } from '../rules/play.ts';
import { recallColors, stateAfter } from './recallColors.ts';

/**
 * Difficulty 4 deals 16 holes with three colours, which the three places taken below rely on.
 */
const pile = dealPile(recallColors, { seed: 1_700_000_000_123, difficulty: 4 });
const places = pile(0).flatMap(({ visible }, place) => (visible ? [place] : []));
const empty = pile(0).findIndex(({ visible }) => !visible);
const [first, second, third] = places as [number, number, number];
const begin = (): Play<number> => shown(beginPlay(), 0);

// The order of the finds does not matter. Only a touch on an empty hole shows what is left, so
// touching the first colour twice is wrong but shows nothing.
test.each([
  { touches: [first, second, third], verdicts: [undefined, undefined, 'right'], shows: [] },
  { touches: [third, first, second], verdicts: [undefined, undefined, 'right'], shows: [] },
  { touches: [first, second, empty], verdicts: [undefined, undefined, 'wrong'], shows: [third] },
  { touches: [empty], verdicts: ['wrong'], shows: places },
  { touches: [first, first], verdicts: [undefined, 'wrong'], shows: [] },
])('$touches is answered by $verdicts', ({ touches, verdicts, shows }) => {
  let play = begin();
  const heard = touches.map((touch, order) => {
    // Touches come at 1000, 2000 and 3000 ms: after the 400 ms in which the first grid takes none,
    // and before its time is up.
    const after = touched(recallColors, pile, play, touch, 1000 * order + 1000);
    play = after.play;
    return after.verdict;
  });
  expect(heard).toEqual(verdicts);
  const state = stateAfter(pile(0), play.touches);
  // Each row ends with an answer, so the grid is locked. The count includes wrong and repeated
  // touches.
  expect(state).toMatchObject({ foundColorCount: touches.length, numbersToFound: 3, lockTap: true });
  const revealed = state.colorGridList.flatMap(({ visible, found }, place) =>
    state.revealCurrColorGrid && visible && !found ? [place] : [],
  );
  expect(revealed).toEqual(shows);
  const answeredAtMs = 1000 * touches.length;
  const placeAt = (atMs: number) => playAt(recallColors, pile, play, atMs).place;
  // An answered grid rests for 500 ms, and the next one comes exactly when they are over.
  expect([placeAt(answeredAtMs + 499), placeAt(answeredAtMs + 500)]).toEqual([0, 1]);
});

test('before the first colours flash up, no touch is an answer', () => {
  expect(touched(recallColors, pile, begin(), empty, 300)).toEqual({ play: begin() });
  // The second grid has to be noted as painted, or the touch would go to the first one, whose time
  // is over. It is no longer the first of the round and the board stays, so 300 ms after its
  // showing is not too early.
  const second = shown(playAt(recallColors, pile, begin(), 4000), 4000);
  expect(touched(recallColors, pile, second, empty, 4300).play.touches).toHaveLength(1);
});

test('a grid makes room four seconds after its showing or its last touch', () => {
  const placeAt = (play: Play<number>, atMs: number) => playAt(recallColors, pile, play, atMs).place;
  expect([placeAt(begin(), 3999), placeAt(begin(), 4000)]).toEqual([0, 1]);
  // The touch at 3900 ms moves the end from 4000 to 3900 + 4000 = 7900 ms.
  const { play } = touched(recallColors, pile, begin(), first, 3900);
  expect([placeAt(play, 7899), placeAt(play, 7900)]).toEqual([0, 1]);
});
