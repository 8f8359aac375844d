/*
 * Checks the pure rules for updates: which update a build gets, which of two versions is newer,
 * and which files of a bucket count. Nothing here needs a server or a phone, as the inputs are
 * plain values.
 */
import { expect, test } from 'vitest';
import { newestFirst } from './bucketListing.ts';
import { isNewerVersion } from './isNewerVersion.ts';
import { updateFor } from './updateFor.ts';

// A minimum goes before the newest version: build 6 is needed below minimum 7 even with no newest
// version known. A build without a number is never offered an update, but any minimum refuses it.
test.each([
  { build: '6', latest: 7, minimum: undefined, update: 'offered' },
  { build: '7', latest: 7, minimum: undefined, update: 'none' },
  { build: '8', latest: 7, minimum: undefined, update: 'none' },
  { build: 'abc', latest: 7, minimum: undefined, update: 'none' },
  { build: '6', latest: undefined, minimum: undefined, update: 'none' },
  { build: '6', latest: undefined, minimum: 7, update: 'needed' },
  { build: '6', latest: 7, minimum: 5, update: 'offered' },
  // The server has named no minimum, or this build has no number.
  { build: '6', latest: 7, minimum: Number.POSITIVE_INFINITY, update: 'needed' },
  { build: 'abc', latest: 7, minimum: 7, update: 'needed' },
])('build $build, latest $latest, minimum $minimum: $update', ({ build, latest, minimum, update }) => {
  expect(updateFor(build, latest, minimum)).toBe(update);
});

test.each([
  ['2.0', '1.9.9', true],
  ['1.9.9', '2.0', false],
  ['1.10.0', '1.9.0', true],
  ['1.0', '1.0.0', false],
  ['1.0.1', '1.0', true],
])('%s after %s is newer: %s', (version, before, isNewer) => {
  expect(isNewerVersion(version, before)).toBe(isNewer);
});

test('of a bucket only the packages of single versions count, the newest first', () => {
  const file = (key: string, day: string) => {
    // The records require these fields, though no assertion looks at their values.
    const fields = ['Generation', 'MetaGeneration', 'ETag', 'Size'].map((name) => [name, { $t: '1' }]);
    return {
      Key: { $t: key },
      LastModified: { $t: `2026-03-${day}T10:00:00Z` },
      ...Object.fromEntries(fields),
    };
  };
  const listing = (...Contents: object[]) => ({ ListBucketResult: { Name: { $t: 'app' }, Contents } });
  // The package with the fixed name has the latest date, so it would come first if the filter let
  // it through. Version 6 stands before 7, so only sorting gives the expected order.
  const files = [file('Tarvelin-v6.apk', '09'), file('Tarvelin.apk', '11'), file('Tarvelin-v7.apk', '10')];
  const found = newestFirst(listing(...files));
  expect(found.map(({ key }) => key.t)).toEqual(['Tarvelin-v7.apk', 'Tarvelin-v6.apk']);
  // A file with nothing but its key makes the whole listing fail.
  expect(() => newestFirst(listing({ Key: { $t: 'Tarvelin-v6.apk' } }))).toThrow();
  expect(() => newestFirst({})).toThrow();
});
