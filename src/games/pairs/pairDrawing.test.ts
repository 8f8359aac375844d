/*
 * Draws the four pictures of each thing at the size of a small phone and compares their pixels two
 * by two. Pairs that are too alike are gathered first, so that one run names them all.
 */
import sharp from 'sharp';
import { expect, test } from 'vitest';
import { pairDrawing } from './pairDrawing.ts';
import { pairNames, pairVariants } from './pairs.ts';

/** The smallest that they get, on a small phone in the hardest rounds. */
const SIDE = 80;
/**
 * Of 80 x 80 = 6400 pixels, at least 96 have to differ.
 */
const LEAST_SHARE = 0.015;

const pixelsOf = (drawing: string) => {
  const file = drawing.replace(
    '<svg',
    `<svg xmlns="http://www.w3.org/2000/svg" width="${SIDE}" height="${SIDE}"`,
  );
  // Flattening drops the alpha channel, which leaves the three bytes a pixel that the comparison
  // steps by.
  return sharp(Buffer.from(file)).flatten({ background: 'black' }).raw().toBuffer();
};

const CLEARLY = 32;
function shareThatDiffers(one: Buffer, other: Buffer): number {
  let count = 0;
  for (let at = 0; at < one.length; at += 3)
    if ([0, 1, 2].some((colour) => Math.abs(one[at + colour]! - other[at + colour]!) > CLEARLY)) count++;
  return count / SIDE ** 2;
}

test('the four pictures of a thing can be told apart on a small phone', async () => {
  const alike: string[] = [];
  for (const name of pairNames) {
    const pictures = await Promise.all(
      pairVariants.map((variant) => pixelsOf(pairDrawing(`${name}_${variant}`))),
    );
    pictures.forEach((one, first) => {
      // `further` counts from 0 behind `first`, so the first comparison is reported as "1 and 2".
      pictures.slice(first + 1).forEach((other, further) => {
        if (shareThatDiffers(one, other) < LEAST_SHARE)
          alike.push(`${name}: ${first + 1} and ${first + further + 2}`);
      });
    });
  }
  expect(alike).toEqual([]);
});
