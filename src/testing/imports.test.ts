/*
 * Checks the import structure of `src/` by reading its source as text. While the module loads, it
 * lists the files, extracts the relative imports of each into `importsOf` and takes the order of
 * the layers from CONTRIBUTING.md. The tests then compare that list with the real folders, look
 * for imports that point upwards and search for circles. Paths are relative to the working
 * directory, so the tests must run from the root of the project.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join, normalize } from 'node:path';
import { expect, test } from 'vitest';

interface Import {
  readonly file: string;
  /** Types are gone when the app runs, and pages that are loaded on demand come later. */
  readonly isNeededAtOnce: boolean;
}

/**
 * Matches only paths that begin with a dot, so packages are ignored. The first group is set for
 * `import type`, the second holds a static path and the third the path of an `import()`. A `type`
 * inside the braces is not noticed, so such an import counts as needed at once.
 */
const STATEMENT = /^(?:import|export) (type )?(?:[^;'"]+ from )?'(\.[^']+)'|import\('(\.[^']+)'\)/gm;

function importsIn(file: string): readonly Import[] {
  const code = readFileSync(join('src', file), 'utf8');
  // The `..` drops the file's own name before its import is resolved: `../value/value.ts` in
  // `testing/a.ts` becomes `value/value.ts`.
  return Array.from(code.matchAll(STATEMENT), ([, type, named, onDemand]) => ({
    file: normalize(join(file, '..', named ?? onDemand!)),
    isNeededAtOnce: !type && !onDemand,
  }));
}

const files = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter((file) =>
  /\.tsx?$/.test(file),
);
const importsOf = new Map(files.map((file) => [file, importsIn(file)]));

/** The folders of `src/` as the map lists them, from the ground up. */
const layers = Array.from(
  readFileSync('CONTRIBUTING.md', 'utf8').matchAll(/^\d+\. `(\w+)\/`/gm),
  ([, layer]) => layer!,
);
/**
 * These are absent from `layers`, so `heightOf` puts them above every layer: they may import from
 * all, and no layer may import from them.
 */
const BESIDE_THE_LAYERS = ['gallery', 'testing'];

/**
 * A path that leaves `src/` gives `..`, which `layers.indexOf` turns into -1, below the lowest
 * layer at 0.
 */
const layerOf = (file: string) => file.split('/')[0]!;
/** Texts and other data lie below all layers. */
const heightOf = (file: string) =>
  layers.includes(layerOf(file)) || file.startsWith('..') ? layers.indexOf(layerOf(file)) : layers.length;

test('the map lists every folder', () => {
  const folders = readdirSync('src', { withFileTypes: true }).filter((entry) => entry.isDirectory());
  expect([...layers, ...BESIDE_THE_LAYERS].sort()).toEqual(folders.map(({ name }) => name).sort());
});

test('nothing imports from a layer above its own', () => {
  // Tests and examples may reach into any layer, so they are left out.
  const shipped = files.filter((file) => !/\.(test|examples)\.tsx?$/.test(file));
  const faults = shipped.flatMap((from) =>
    importsOf
      .get(from)!
      .filter(({ file: to }) => heightOf(to) > heightOf(from))
      .map(
        ({ file: to }) =>
          `src/${from} imports src/${to}, but ${layerOf(to)}/ stands above ${layerOf(from)}/. ` +
          'Move what both need down, or hand it over as an argument. CONTRIBUTING.md lists the layers.',
      ),
  );
  expect(faults).toEqual([]);
});

test('no files import each other in a circle', () => {
  const isDone = new Set<string>();
  const circles: string[] = [];
  function follow(file: string, way: readonly string[]): void {
    // This check must come before `isDone`. With the way a, b, c and the next file b, it reports
    // `b → c → b`, without the a that only led there.
    if (way.includes(file)) circles.push([...way.slice(way.indexOf(file)), file].join(' → '));
    else if (!isDone.has(file)) {
      for (const { file: next, isNeededAtOnce } of importsOf.get(file) ?? []) {
        if (isNeededAtOnce) follow(next, [...way, file]);
      }
      // Marked once all its imports have been followed, so that files shared by many importers are
      // not walked again.
      isDone.add(file);
    }
  }
  for (const file of files) follow(file, []);
  expect(circles).toEqual([]);
});
