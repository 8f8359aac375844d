/*
 * Pins colour text to eight lowercase hex digits: three or four digits are doubled, names ignore
 * case, and five digits or "#ggg" give opaque black.
 */
import { expect, test } from 'vitest';
import { colorFromString } from './colorFromString.ts';

test.each([
  ['#0F1922', '#0f1922ff'],
  ['0f1922', '#0f1922ff'],
  ['#abc', '#aabbccff'],
  ['#1234', '#11223344'],
  ['#11223344', '#11223344'],
  ['Red', '#ff0000ff'],
  ['DarkSlateGrey', '#2f4f4fff'],
  ['rebeccapurple', '#663399ff'],
  ['transparent', '#000000ff'],
  ['#12345', '#000000ff'],
  ['#ggg', '#000000ff'],
  ['', '#000000ff'],
])('"%s"', (text, colour) => expect(colorFromString(text)).toBe(colour));
