/**
 * Stacks for each number of cubes, seen over the corner of the first column: row by row, how high each column is. Every
 * cube shows a whole face, and all of them fit one picture in the same size.
 */
const STACKS: Readonly<Record<number, readonly string[]>> = {
  6: ['3110 0010', '1120 1000 1000', '1121 1000', '1100 1000 1000 2000', '2111 0010', '1100 1000 3000'],
  7: ['2110 0011 0010', '1131 1000', '1120 1000 2000', '1140 1000', '1110 1000 3000', '1112 1100'],
  8: [
    '1110 1000 2000 2000',
    '1131 1000 1000',
    '1121 1000 1000 1000',
    '1140 1000 1000',
    '1132 1000',
    '1112 1100 1000',
  ],
  9: [
    '3000 3000 1000 1100',
    '1100 1000 4000 2000',
    '1100 1110 1000 3000',
    '1110 1110 1000 2000',
    '1114 1100',
    '1130 1000 1000 2000',
  ],
  10: [
    '1111 1000 4000 1000',
    '1130 1000 3000 1000',
    '1111 1011 2000 1000',
    '1131 1000 1100 1000',
    '1143 1000',
    '1122 1000 1000 2000',
  ],
  11: [
    '1112 1000 4000 1000',
    '1112 1100 1100 1100',
    '1113 1000 1000 3000',
    '1111 1110 1000 3000',
    '1120 1000 3000 3000',
    '1122 1000 2000 2000',
  ],
  12: [
    '1111 1110 1010 2010',
    '1141 1000 4000',
    '1110 1111 1010 3000',
    '1110 1010 4000 3000',
    '1110 1111 1000 4000',
    '1114 1100 1000 2000',
  ],
};

export const VARIANTS = 6;

export type StackKey = `${number}_cube/${number}`;

/** The heights of a stack's columns, row by row. "8_cube/3" is the third one of eight cubes. */
export function stackOf(key: StackKey): readonly (readonly number[])[] {
  const [count, variant] = key.split('_cube/').map(Number) as [number, number];
  return STACKS[count]![variant - 1]!.split(' ').map((row) => [...row].map(Number));
}

/** Column, row and level. */
export type Cube = readonly [number, number, number];

/** What stands in front comes last. */
export const cubesOf = (key: StackKey): readonly Cube[] =>
  stackOf(key)
    .flatMap((heights, row) =>
      heights.flatMap((height, column) =>
        Array.from({ length: height }, (_, level): Cube => [column, row, level]),
      ),
    )
    .sort((a, b) => a[0] + a[1] + a[2] - (b[0] + b[1] + b[2]));

/** "3, 1, 1, 2": the heights of its columns, which still have to be added. */
export const heightsOf = (key: StackKey): string =>
  stackOf(key)
    .flat()
    .filter((height) => height > 0)
    .join(', ');
