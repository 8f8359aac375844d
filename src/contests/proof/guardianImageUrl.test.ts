/*
 * Checks how a picture's id becomes an address, which records have a picture, and which kill
 * counts are accepted.
 */
import { expect, test } from 'vitest';
import { UserTelemetry } from '../../models/gameSession.ts';
import { guardianImageUrl, killsOn, pictureAddress } from './guardianImageUrl.ts';

// Only one ending is cut, and only with its dot: 'a.jpg.jpg' keeps 'a.jpg'.
test.each([
  ['abc.png', 'abc'],
  ['abc.jpeg', 'abc'],
  ['a.jpg.jpg', 'a.jpg'],
  ['xpngy', 'xpngy'],
  ['a&b=c/d', 'a%26b%3Dc%2Fd'],
])('%s is asked for as %s', (id, asked) => {
  expect(guardianImageUrl(id)).toBe(`/guardian_image?checksum=${asked}`);
});

const taken = (type: string, data: object) => UserTelemetry.read({ t: '2026-03-12T15:30:00Z', type, data });

// A film is looked up under `video` alone, so a screenshot in its record does not count.
test('a film has a picture too, and what was never sent has none', () => {
  expect(pictureAddress(taken('video', { video: { objectID: 'film' } }))).toContain('film');
  expect(pictureAddress(taken('video', { screenshot: { objectID: 'shot' } }))).toBeUndefined();
  expect(pictureAddress(taken('guardian_event', {}))).toBeUndefined();
});

// What is not a whole number gives undefined; it is neither rounded nor turned into NaN.
test.each([
  ['3', 3],
  ['3.5', undefined],
  ['many', undefined],
  [undefined, undefined],
])('kills: %s', (kills, count) => {
  expect(killsOn(taken('result_screenshot', { screenshot: { objectID: 'a', data: { kills } } }))).toBe(count);
});
