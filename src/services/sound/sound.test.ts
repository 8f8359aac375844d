/*
 * Runs the sound effect service against a fake audio port and checks what is heard, when the music
 * is muted and what gets reported. `phone` builds a new container for each test and returns it
 * with the levers to move it. The started copies stay in `playing` until they end, so its length
 * tells how many sound at the moment.
 */
import { expect, test, vi } from 'vitest';
import { Container, override } from '../../container/container.ts';
import type { AudioPort } from '../../platform/audio.ts';
import { type Platform, platformProvider } from '../../platform/platform.ts';
import { preferencesIn } from '../../testing/preferences.ts';
import { appConfigProvider } from '../config/appConfig.ts';
import { engineTypeProvider } from '../config/appInfo.ts';
import { errorReporterProvider } from '../log/errorReporter.ts';
import { preferencesServiceProvider } from '../storage/preferences.ts';
import { isMusicMutedProvider } from './musicMute.ts';
import { soundEffectServiceProvider } from './sound.ts';

/** Each sound plays until `end` is called or it is stopped. */
async function phone({ load }: Partial<AudioPort> = {}) {
  const playing: { volume: number; end: () => void }[] = [];
  const audio: AudioPort = {
    load: vi.fn(
      load ??
        (async () => ({
          start(volume: number, onEnd: () => void) {
            const copy = {
              volume,
              end() {
                // A copy may be ended twice. Without the check `indexOf` would give -1, and
                // `splice(-1, 1)` would remove the last copy, which is another one.
                if (playing.includes(copy)) playing.splice(playing.indexOf(copy), 1);
                onEnd();
              },
            };
            playing.push(copy);
            // A stop goes through `end`, so `onEnd` hears of it as of a natural end; once the copy
            // has gone, it does nothing.
            return { stop: () => playing.includes(copy) && copy.end() };
          },
          loop: () => {
            throw new Error('Effects do not loop');
          },
        })),
    ),
  };
  // Holds the listener registered last, so that a test can send the app away and bring it back.
  let leave = (_isInForeground: boolean) => {};
  const appLife = {
    onForegroundChange(listener: typeof leave) {
      leave = listener;
      return () => {};
    },
  };
  const reportFailure = vi.fn();
  const preferences = preferencesIn();
  const container = new Container([
    override(preferencesServiceProvider, preferences),
    override(platformProvider, { audio, appLife } as Partial<Platform> as Platform),
    override(engineTypeProvider, 'app'),
    override(errorReporterProvider, { reportFailure, record() {} }),
  ]);
  const sounds = container.read(soundEffectServiceProvider);
  return {
    container,
    sounds,
    playing,
    audio,
    reportFailure,
    setInForeground: (is: boolean) => leave(is),
    isMuted: () => container.read(isMusicMutedProvider),
  };
}

test('copies of an effect overlap, each with the volume of its start and a stop of its own', async () => {
  const { container, sounds, playing, audio } = await phone();
  const stop = await sounds.play('buttonTap');
  container.notifier(appConfigProvider).update({ sfxVolume: 0.5 });
  await sounds.play('buttonTap');
  expect(playing.map(({ volume }) => volume)).toEqual([0.1, 0.5]);
  await stop();
  // The second stop must leave the other copy alone, though it plays the same effect.
  await stop();
  expect(playing.map(({ volume }) => volume)).toEqual([0.5]);
  // One copy still sounds, so twelve more would make 13; no more than ten may play at once.
  for (let copy = 0; copy < 12; copy += 1) await sounds.play('buttonTap');
  expect(playing).toHaveLength(10);
  await sounds.stopAll();
  expect(playing).toEqual([]);
  // All 14 plays share a single load.
  expect(audio.load).toHaveBeenCalledOnce();
});

test('nothing is heard of an app that has been left, and whoever waits for an effect goes on', async () => {
  const { sounds, playing, setInForeground } = await phone();
  const ended: string[] = [];
  const play = (what: string) => sounds.play('crowning', { onEnd: () => ended.push(what) });
  await play('before');
  setInForeground(false);
  await play('meanwhile');
  // Leaving ends the copy that sounds, and an effect asked for meanwhile ends without a start, so
  // neither caller is left waiting.
  expect([playing.length, ended]).toEqual([0, ['before', 'meanwhile']]);
  setInForeground(true);
  await play('after');
  // The new copy still plays, so the count of ended ones stays at two.
  expect([playing.length, ended.length]).toEqual([1, 2]);
});

test('the music is silent while any muting effect runs, however it ends', async () => {
  const { sounds, playing, isMuted } = await phone();
  const first = sounds.playWithMusicMuted('crowning');
  // Looked at before the promise is awaited: the muting begins with the call, not with the loaded
  // sound.
  expect(isMuted()).toBe(true);
  const restore = await first;
  await sounds.playWithMusicMuted('error');
  await restore();
  // The first effect may give back its mute only once. Counted twice, it would also lift that of
  // the second effect, which still plays.
  await restore();
  expect(isMuted()).toBe(true);
  // The first copy has been stopped, so this is the "error" one, and its natural end lifts the
  // last mute.
  playing[0]?.end();
  expect(isMuted()).toBe(false);
  await sounds.playWithMusicMuted('error');
  await sounds.stopAll();
  expect(isMuted()).toBe(false);
});

test('a view that has gone before its effect was loaded is never heard', async () => {
  const { sounds, playing, isMuted } = await phone();
  const view = new AbortController();
  const loading = sounds.playWithMusicMuted('crowning', { until: view.signal });
  // Comes while the load is still pending, so the effect must neither start afterwards nor leave
  // the music muted.
  view.abort();
  await loading;
  expect([playing.length, isMuted()]).toEqual([0, false]);
  const next = new AbortController();
  await sounds.playWithMusicMuted('crowning', { until: next.signal });
  // This time the copy already plays, and the abort has to stop it.
  next.abort();
  expect([playing.length, isMuted()]).toEqual([0, false]);
});

test('a phone that cannot play stays silent, with one report for each effect', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { sounds, reportFailure, isMuted } = await phone({
    load: () => Promise.reject(new Error('No sound')),
  });
  // Calls the returned stop as well, which has to work even when nothing was started.
  for (const event of ['error', 'error', 'crowning'] as const)
    await (await sounds.playWithMusicMuted(event))();
  // "error" fails twice but is reported once.
  expect(reportFailure.mock.calls.map(([action]) => action)).toEqual([
    'playing audio for error',
    'playing audio for crowning',
  ]);
  // No copy ever started, so no end could lift the mutes; the failed plays must have done it.
  expect(isMuted()).toBe(false);
});
