import { expect, test } from 'vitest';
import { type Cube, cubesOf, heightsOf, type StackKey, stackOf, VARIANTS } from './stacks.ts';

const keys = [6, 7, 8, 9, 10, 11, 12].flatMap((count) =>
  Array.from({ length: VARIANTS }, (_, i): [StackKey, number] => [`${count}_cube/${i + 1}`, count]),
);

/**
 * A cube seen over its corner is six triangles, two for each face. The one that is drawn last owns a triangle. Each one is
 * named by the three corners around it, in half cubes.
 */
function wholeFaces(cubes: readonly Cube[]): ReadonlySet<number> {
  const corners = [
    [0, -2],
    [1, -1],
    [1, 1],
    [0, 2],
    [-1, 1],
    [-1, -1],
  ] as const;
  const owners = new Map<string, string>();
  cubes.forEach(([column, row, level], cube) => {
    const [x, y] = [column - row, column + row - 2 * level];
    corners.forEach(([ax, ay], side) => {
      const [bx, by] = corners[(side + 1) % 6]!;
      owners.set(`${3 * x + ax + bx} ${3 * y + ay + by}`, `${cube} ${Math.floor(((side + 1) % 6) / 2)}`);
    });
  });
  const seen = [...owners.values()];
  return new Set(
    seen.filter((face, at) => seen.indexOf(face) !== at).map((face) => Number(face.split(' ')[0])),
  );
}

test.each(keys)('%s holds %i cubes, and each shows a whole face', (key, count) => {
  const cubes = cubesOf(key);
  expect(cubes).toHaveLength(count);
  expect(wholeFaces(cubes).size).toBe(count);
});

test('no two stacks are alike, and none tells its number to a screen reader', () => {
  expect(new Set(keys.map(([key]) => String(stackOf(key)))).size).toBe(42);
  expect(heightsOf('6_cube/1')).toBe('3, 1, 1, 1');
});
