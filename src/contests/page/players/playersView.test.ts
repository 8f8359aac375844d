/*
 * Checks the arithmetic behind the list of players with plain numbers, without a page: which rows
 * are drawn, where a row stands, and when a way to the own row is offered.
 */
import { describe, expect, test } from 'vitest';
import { drawnRows, needsWayToRow, placeOfRow } from './playersView.ts';

describe('the list of players, with room for ten rows', () => {
  // Ten rows of 60 fill the height of 600. A fraction stands for a cut row, a negative number for
  // a list that begins below the upper edge.
  const at = (firstRow: number) => ({ offset: firstRow * 60, height: 600, row: 60 });

  test.each([
    [-5, 200],
    [0, 200],
    [100.5, 200],
    [4990, 5000],
    [0, 3],
    [0, 0],
  ])('scrolled to row %d of %d, it draws what is seen and not much more', (row, count) => {
    const [first, end] = drawnRows(at(row), count);
    expect(first).toBeGreaterThanOrEqual(0);
    expect(first).toBeLessThanOrEqual(Math.max(0, row));
    expect(end).toBeGreaterThanOrEqual(Math.min(count, row + 10));
    expect(end).toBeLessThanOrEqual(count);
    // From row 100.5 the rows 92 to 119 are drawn, 28 in all.
    expect(end - first).toBeLessThan(32);
  });

  test('a row that is cut is out of sight', () => {
    const places = [2, 3, 12, 13].map((row) => placeOfRow(at(3), row));
    expect(places).toEqual(['above', 'inSight', 'inSight', 'below']);
    expect(placeOfRow(at(3.5), 3)).toBe('above');
    expect(placeOfRow(at(3.5), 13)).toBe('below');
  });

  test('the seventh is led to his row once it has been scrolled away, the eighth at once', () => {
    // The index counts from zero, so 6 is the seventh row.
    expect(needsWayToRow('below', 150, false)).toBe(true);
    expect(needsWayToRow('below', 7, false)).toBe(true);
    expect(needsWayToRow('below', 6, false)).toBe(false);
    expect(needsWayToRow('above', 6, false)).toBe(true);
    expect(needsWayToRow('inSight', 150, true)).toBe(false);
    expect(needsWayToRow('above', -1, false)).toBe(false);
  });
});
