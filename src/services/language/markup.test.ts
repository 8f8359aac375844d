import { expect, test } from 'vitest';
import { parseMarkup } from './markup.ts';

/** Text as it is, <word> with its number, [icon], {item}. */
const show = (text: string, items = 2, delimiter?: string) =>
  parseMarkup(text, items, delimiter)
    .map((segment) => {
      if (segment.kind === 'text') return segment.text;
      if (segment.kind === 'emphasis') return `<${segment.index}${segment.text}>`;
      return segment.kind === 'icon' ? `[${segment.icon}]` : `{${segment.index}}`;
    })
    .join('|');

test.each([
  ['Come back\n:TOMORROW!:', 'Come back\n|<0TOMORROW!>'],
  [':₹: 250', '<0₹>| 250'],
  [':rupees: 50', '[rupees]| 50'],
  [':RUPEES:', '<0RUPEES>'],
  [':A: :rupees: :B:', '<0A>| |[rupees]| |<1B>'],
  ['a :: b :c:', 'a |<0>| b |<1c>'],
  ['~1~~2~', '{0}|{1}'],
  ['~x~ and ~2~', '~x~ and |{1}'],
  ['~~ ~3~ ~1e0~', '~~ ~3~ ~1e0~'],
  ['a ~ b, 10:30', 'a ~ b, 10:30'],
  ['10:30 to 11:30', '10|<030 to 11>|30'],
  [' Code copied  ', ' Code copied  '],
  [':toString:', '<0toString>'],
  ['', ''],
])('"%s"', (text, shown) => expect(show(text)).toBe(shown));

test('with another delimiter a colon is a colon', () => {
  expect(show('at 10:30 `₹`', 0, '`')).toBe('at 10:30 |<0₹>');
});
