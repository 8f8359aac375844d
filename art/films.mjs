// npm run films: draws the films that the sandbox serves. A browser animates the drawings and encodes them.
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { chromium } from '@playwright/test';
import films, { HEIGHT, WIDTH } from './films/howToPlay.mjs';

/**
 * The slash at the end matters: without it the films would land one folder higher.
 */
const FOLDER = new URL('../sandbox/assets/how_to/', import.meta.url);
/**
 * No server is needed, as the route below answers every request. Browsers offer their video
 * encoders only to https pages and localhost, so the host matters.
 */
const PAGE = 'http://localhost/';
/**
 * Has to be a bundle in one file, since every request for a module gets this same text.
 */
const LIBRARY = new URL('../node_modules/mediabunny/dist/bundles/mediabunny.min.mjs', import.meta.url);

/** Runs in the browser. */
async function encode({ film, width, height, scale, rate }) {
  // Playwright sends this function as text, so it sees its argument and the browser, but no
  // constant or import of this module.
  const { BufferTarget, CanvasSource, Mp4OutputFormat, Output } = await import('/mediabunny.mjs');
  const canvas = new OffscreenCanvas(width * scale, height * scale);
  const pen = canvas.getContext('2d');
  // Keeps the order of the sprites, because the loop below finds each picture by its place.
  const pictures = await Promise.all(
    film.sprites.map(async ({ art, box: [x, y, w, h] }) => {
      // Small things are shown at up to three times their size and get more pixels, so that they
      // stay sharp.
      const size = scale * (w < 120 ? 3 : 1.3);
      const picture = new Image();
      const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${x} ${y} ${w} ${h}" width="${w * size}" height="${h * size}">${art}</svg>`;
      picture.src = URL.createObjectURL(new Blob([svg], { type: 'image/svg+xml' }));
      // An image that has not been decoded yet cannot become a bitmap.
      await picture.decode();
      return createImageBitmap(picture);
    }),
  );

  const DEFAULTS = { x: 0, y: 0, size: 1, turn: 0, opacity: 1 };
  function stateAt(keys, time) {
    const next = keys.findIndex(([at]) => at > time);
    // Before the first key and from the last one on there is no state, so the sprite is not drawn.
    if (next <= 0) return undefined;
    const [[from, before], [to, after]] = [keys[next - 1], keys[next]];
    const share = (time - from) / (to - from);
    // Slow at both ends: a quarter of the time gives 0.16 of the way, half gives half.
    const eased = share * share * (3 - 2 * share);
    return Object.fromEntries(
      Object.entries(DEFAULTS).map(([name, value]) => {
        const [a, b] = [before[name] ?? value, after[name] ?? value];
        return [name, a + (b - a) * eased];
      }),
    );
  }

  const output = new Output({
    format: new Mp4OutputFormat({ fastStart: 'in-memory' }),
    target: new BufferTarget(),
  });
  const source = new CanvasSource(canvas, { codec: 'vp9', bitrate: 330_000, keyFrameInterval: 4 });
  output.addVideoTrack(source, { frameRate: rate });
  await output.start();
  for (let frame = 0; frame < film.seconds * rate; frame += 1) {
    // Later sprites cover earlier ones. Nothing clears the canvas, so a place has to paint over
    // the last frame.
    for (const [place, { keys, box }] of film.sprites.entries()) {
      const look = stateAt(keys, frame / rate);
      if (!look || look.size <= 0.001 || look.opacity <= 0) continue;
      // Replaces the transform of the sprite before. The middle of the box lands on x and y, and
      // turns and grows around that point.
      pen.setTransform(scale, 0, 0, scale, look.x * scale, look.y * scale);
      pen.rotate((look.turn * Math.PI) / 180);
      pen.scale(look.size, look.size);
      pen.globalAlpha = look.opacity;
      pen.drawImage(pictures[place], -box[2] / 2, -box[3] / 2, box[2], box[3]);
    }
    await source.add(frame / rate, 1 / rate);
  }
  await output.finalize();
  const bytes = new Uint8Array(output.target.buffer);
  let text = '';
  // In pieces, because a whole film as arguments would overflow the stack.
  for (let start = 0; start < bytes.length; start += 30_000)
    text += String.fromCharCode(...bytes.subarray(start, start + 30_000));
  // Text, as raw bytes would not survive the way back to Node.
  return btoa(text);
}

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' });
const page = await browser.newPage();
await page.route(`${PAGE}**`, (route) =>
  route.request().url().endsWith('.mjs')
    ? route.fulfill({ contentType: 'text/javascript', body: readFileSync(LIBRARY, 'utf8') })
    : route.fulfill({ contentType: 'text/html', body: '<!doctype html>' }),
);
await page.goto(PAGE);
mkdirSync(FOLDER, { recursive: true });
for (const film of films) {
  const text = await page.evaluate(encode, {
    film,
    width: WIDTH,
    height: HEIGHT,
    scale: 480 / WIDTH,
    rate: 25,
  });
  const file = Buffer.from(text, 'base64');
  writeFileSync(new URL(`${film.name}.mp4`, FOLDER), file);
  console.log(`${film.name}.mp4, ${Math.round(file.length / 1024)} KB`);
}
await browser.close();
