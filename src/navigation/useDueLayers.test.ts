/*
 * Checks in which order `showDueLayers` shows layers and when it stops. `start` builds a fake page
 * and three layers that write to a log, and its `at` hook lets a test change the page's state in
 * the middle of a run.
 */
import { expect, test, vi } from 'vitest';
import { Container } from '../container/container.ts';
import { settle } from '../testing/phone.ts';
import { createListeners } from '../value/listeners.ts';
import { type DueLayer, showDueLayers } from './useDueLayers.ts';

// Vitest hoists this above the imports, so the mock is in place before the tested module loads.
vi.mock('../services/log/log.ts');

/** A page with three layers, "a" to "c". `at` is called at each moment in the life of one. */
function start({ done = [] as string[], at = (_moment: string): unknown => undefined } = {}) {
  const log: string[] = [];
  const seen = { isOnTop: true, hasLayers: false, isReplaced: false };
  const changes = createListeners();
  const page = { isOnTop: () => seen.isOnTop, hasLayers: () => seen.hasLayers, subscribe: changes.subscribe };
  // The state is set before listeners are told, so whoever wakes up reads the new values.
  const change = (next: Partial<typeof seen>) => {
    Object.assign(seen, next);
    changes.notify();
  };
  const layer = (name: string): DueLayer => ({
    name,
    // Looks at `done` on every call, so a test can settle a layer during a run.
    isDue: async () => !done.includes(name),
    load: async () => {
      at(`load ${name}`);
      return async () => {
        log.push(name);
        at(name);
      };
    },
    finish: () => log.push(`${name} ends`),
  });
  const run = () =>
    showDueLayers(new Container(), page, {
      subject: 'layer',
      layers: ['a', 'b', 'c'].map(layer),
      isReplaced: () => seen.isReplaced,
    });
  return { log, change, run, done };
}

test.each([
  ['one after the other, without those that are done', ['b'], '', ['a', 'a ends', 'c', 'c ends']],
  ['nothing once another page lies over this one', [], 'load a', []],
  ['no answer counts that another page has swept away', [], 'a', ['a']],
])('%s', async (_, done, coveredAt, happened) => {
  // At the chosen moment the page is covered: during `load a` nothing is shown, during `a` its end
  // goes unrecorded.
  const at = (moment: string) => moment === coveredAt && change({ isOnTop: false });
  const { log, change, run } = start({ done, at });
  await run();
  expect(log).toEqual(happened);
});

test('none comes over another layer, nor once the player has settled it there', async () => {
  const at = (moment: string) => moment === 'load a' && change({ hasLayers: true });
  const { log, change, run, done } = start({ at });
  // Not awaited yet: the run is held up until `hasLayers` turns false below.
  const end = run();
  await settle();
  expect(log).toEqual([]);
  // Comes before the change that resumes the run. Though `a` was already loaded, it must not
  // appear.
  done.push('a', 'c');
  change({ hasLayers: false });
  await end;
  expect(log).toEqual(['b', 'b ends']);
});

test('none follows the open one when others are to be shown instead', async () => {
  const { log, change, run } = start({ at: (moment) => moment === 'a' && change({ isReplaced: true }) });
  await run();
  // Unlike a covered page, a replaced set still lets the open layer finish.
  expect(log).toEqual(['a', 'a ends']);
});
