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
      return !sound.getChannelData(0).some((sample) => Math.abs(sample) > 0.7);
    };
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
