/*
 * Checks sound in three ways: by decoding the effect files, by reading what the sandbox's phone
 * was told to play, and by watching the page's Web Audio calls. Results are compared as exact
 * lists, so a sound too many fails as much as a missing one.
 */
import rendered from '../art/rendered.json' with { type: 'json' };
import { KABIR } from '../sandbox/accounts/players.ts';
import { expect, test } from './app.ts';

const effects = Object.keys(rendered.files)
  .filter((file) => file.startsWith('public/assets/audio/'))
  .map((file) => file.replace('public', ''));

test('every effect can be heard, and a tap is', async ({ page, sandbox, openAs }) => {
  await openAs(KABIR, '/home/settings');
  const silent = await page.evaluate(async (files) => {
    const context = new OfflineAudioContext(1, 1, 44_100);
    const isSilent = async (file: string) => {
      const sound = await context.decodeAudioData(await (await fetch(file)).arrayBuffer());
      // A file counts as silent when no sample of its first channel goes beyond 0.7, with 1 as
      // full scale: a peak of 0.5 is reported, one of 0.8 is not.
      return !sound.getChannelData(0).some((sample) => Math.abs(sample) > 0.7);
    };
    // A filter cannot wait for promises, so the answers are gathered first and then looked up by
    // index.
    const answers = await Promise.all(files.map(isSilent));
    return files.filter((_, index) => answers[index]);
  }, effects);
  expect(silent).toEqual([]);

  await page.getByRole('radio', { name: 'Hinglish' }).click();
  await expect
    .poll(() => sandbox.sink('audio'))
    .toEqual([
      { what: 'start', file: 'buttonTap.m4a', volume: 0.1 },
      { what: 'end', file: 'buttonTap.m4a' },
    ]);
});

test('each sound begins at its own volume, also the first, for which the phone has to wake', async ({
  page,
  openAs,
}) => {
  await page.addInitScript(() => {
    const volumes: number[] = [];
    Object.assign(window, { volumes });
    // The real methods are taken before they are replaced, since the wrappers still have to call
    // them.
    const { setValueAtTime } = AudioParam.prototype;
    const { start } = AudioBufferSourceNode.prototype;
    // Holds the volume that was set last, which is taken as that of the sound started next.
    let latest = 1;
    AudioParam.prototype.setValueAtTime = function (value, time) {
      latest = value;
      return setValueAtTime.call(this, value, time);
    };
    AudioBufferSourceNode.prototype.start = function (...when) {
      // One of a single sample only wakes the phone.
      if (this.buffer!.length > 1) volumes.push(latest);
      start.apply(this, when);
    };
  });
  await openAs(KABIR, '/home/settings');
  for (const language of ['Hinglish', 'English']) await page.getByRole('radio', { name: language }).click();
  await expect.poll(() => page.evaluate('volumes')).toEqual([0.1, 0.1]);
});

test('only the page on top plays its music, and going back it goes on where it paused', async ({
  page,
  sandbox,
  openAs,
}) => {
  /** What was done with the music since the last time, by the names of the files. */
  let told = 0;
  const news = async () => {
    const sounds = await sandbox.sink<{ what: string; file: string }>('audio');
    const music = sounds.filter(({ file }) => ['lobby.mp3', 'stage.mp3'].includes(file));
    return music.slice(told).map(({ what, file }) => `${what} ${file}`);
  };
  const expectNews = async (...expected: string[]) => {
    await expect.poll(news).toEqual(expected);
    // Moves past what was just matched, so that the next call sees newer events alone: 1 after the
    // first call, 3 after the second.
    told += expected.length;
  };
  const follow = (path: string) =>
    sandbox.control('tellPhone', { event: 'link', data: `tarvelin://open/${path}` });

  await openAs(KABIR, '/home/tournament?id=1011');
  await expectNews('loop lobby.mp3');
  await follow('gameHome');
  await expectNews('pause lobby.mp3', 'loop stage.mp3');
  await follow('cashBattle?id=1010');
  await expectNews('resume lobby.mp3', 'pause stage.mp3');
  await page.goBack();
  await expectNews('pause lobby.mp3', 'resume stage.mp3');
  await page.goBack();
  await expectNews('resume lobby.mp3', 'pause stage.mp3');
});
