// node .film.mjs out every_ms rate -- runs film of steps

import { execSync } from 'node:child_process';
import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { K, start } from './.shot.mjs';

const s = await start();
/**
 * Just the value "start" changes the run: it films the first load of the site, while anything else
 * films the home page.
 */
const which = process.argv[2] ?? 'page';
const rate = Number(process.env.RATE ?? 0.5);
const dir = '/tmp/manners/film';
rmSync(dir, { recursive: true, force: true });
mkdirSync(dir, { recursive: true });
/**
 * For "start" the tab waits on a plain text address, so the first real page load happens inside
 * the film.
 */
const p = await s.open({
  as: which === 'start' ? undefined : K,
  path: which === 'start' ? '/robots.txt' : '/home',
  w: 360,
  h: 640,
  dsf: 1,
});
const cdp = await p.context().newCDPSession(p);
let frames = [];
// Chrome holds back further frames until earlier ones are acknowledged. Timestamps come in seconds
// and are turned into milliseconds to compare with Date.now().
cdp.on('Page.screencastFrame', ({ data, sessionId, metadata }) => {
  frames.push([metadata.timestamp * 1000, data]);
  cdp.send('Page.screencastFrameAck', { sessionId }).catch(() => {});
});
/**
 * Recording starts 100 ms before the action, so the state before it is on film and its printed
 * times can be negative. At rate 0.5, a wait of 1200 ms shows 600 ms of animation.
 */
const film = async (name, act, ms) => {
  frames = [];
  await cdp.send('Animation.enable');
  await cdp.send('Animation.setPlaybackRate', { playbackRate: rate });
  await cdp.send('Page.startScreencast', { format: 'png', everyNthFrame: 1 });
  await p.waitForTimeout(100);
  const t0 = Date.now();
  await act();
  await p.waitForTimeout(ms);
  await cdp.send('Page.stopScreencast');
  const step = Number(process.env.STEP ?? 50),
    out = [];
  let last = -1e9;
  // With a step of 50, frames at 0, 16, 33, 50 and 66 ms leave those at 0 and 50.
  for (const [t, d] of frames)
    if (t - last >= step) {
      last = t;
      const f = `${dir}/${name}-${String(out.length).padStart(3, '0')}.png`;
      writeFileSync(f, Buffer.from(d, 'base64'));
      out.push(f);
    }
  console.log(
    name,
    frames.length,
    'frames',
    out.length,
    'kept',
    out.length &&
      frames
        .map(([t]) => Math.round(t - t0))
        .slice(0, 40)
        .join(' '),
  );
  // Thirty kept frames make sheets of 14, 14 and 2; none make no sheet.
  for (let i = 0; i * 14 < out.length; i++)
    execSync(
      `node .shotm.mjs /tmp/manners/f-${name}-${i}.png ${process.env.FW ?? 160} ${out.slice(i * 14, i * 14 + 14).join(' ')}`,
    );
};
if (which === 'start') {
  await film('start', () => p.goto(s.address + '/', { waitUntil: 'commit' }), 3000);
} else {
  await p.waitForTimeout(2500);
  await p.keyboard.press('Escape');
  await p.waitForTimeout(1000);
  await film(
    'open',
    () =>
      p
        .getByRole('button', { name: /^Open your/ })
        .first()
        .click(),
    1200,
  );
  await film('close', () => p.goBack(), 900);
  await film(
    'sheet',
    () =>
      p
        .getByRole('button', { name: /^Join for/ })
        .first()
        .click(),
    1200,
  );
  await film('sheetout', () => p.keyboard.press('Escape'), 800);
}
await s.stop();
