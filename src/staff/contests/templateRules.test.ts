import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ConfigTemplates } from './configTemplate.ts';
import { canBeScheduled, kickOffAt, linesOf } from './templateRules.ts';

beforeEach(() => vi.stubEnv('TZ', 'Asia/Kolkata'));
afterEach(() => vi.unstubAllEnvs());

const template = (given: object = {}) =>
  ConfigTemplates.read({
    id: 'one',
    contestMode: 'mega',
    releaseState: 'live',
    config: { entryFee: 25, guaranteed: false, winnerTakesAll: false },
    financeStats: {},
    forecastStats: { maxPrizePool: 2000 },
    ...given,
  });
const say = (...sentence: readonly (string | number)[]) => String(sentence[0]);

test.each([
  [{}, 'null - null'],
  [{ liveFrom: '2026-03-12T18:00:00', liveUntil: '2026-03-12T23:00:00' }, '12/03/2026 18:00:00 - 23:00:00'],
  [{ liveFrom: '2026-03-12T18:00:00' }, '12/03/2026 18:00:00 - null'],
])('the days of a template: %j', (given, text) => {
  const lines = Object.fromEntries(linesOf(template(given), say));
  expect(lines).toMatchObject({ Live: text, MaxPrizePool: '2000.0', EntryFee: '25.0', Recurrence: 'false' });
});

test.each([
  ['mega', 'live', true],
  ['default', 'live', false],
  ['duels', 'live', false],
  ['mega', 'draft', false],
])('%s, %s', (contestMode, releaseState, isOffered) => {
  expect(canBeScheduled(template({ contestMode, releaseState }))).toBe(isOffered);
});

test('a kick-off is a whole minute of today, and still to come', () => {
  const now = Date.parse('2026-03-12T13:15:20Z');
  expect(kickOffAt('18:30', now)).toBeUndefined();
  expect(new Date(kickOffAt('19:10', now)!).toISOString()).toBe('2026-03-12T13:40:00.000Z');
});
