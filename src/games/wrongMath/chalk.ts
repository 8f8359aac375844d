/** Strokes on a field of 10 x 14. Signs are as high as digits. */
const STROKES: Readonly<Record<string, string>> = {
  0: 'M5 1Q1 1 1 7T5 13T9 7T5 1Z',
  1: 'M2 4L6 1V13',
  2: 'M1.5 4Q2 1 5 1T8.5 4.5Q8.5 7 1.5 13H9',
  3: 'M1.5 1H8.5L4.8 5.8Q9 6 9 9.3T5 13T1 10.5',
  4: 'M7 13V1L1 9.5H9.5',
  5: 'M8.5 1H2.5L2 6.5Q3.5 5.5 5 5.5Q9 5.5 9 9.2T5 13Q2 13 1 10.8',
  6: 'M8 1.5Q1 3 1 9Q1 13 5 13T9 9T5 5.5T1 9',
  7: 'M1 1H9L4 13',
  8: 'M5 6.5Q1.5 6.5 1.5 3.8T5 1T8.5 3.8T5 6.5Q1 6.5 1 9.8T5 13T9 9.8T5 6.5Z',
  9: 'M2 12.5Q9 11 9 5Q9 1 5 1T1 5T5 8.5T9 5',
  '+': 'M5 1.5V12.5M-.5 7H10.5',
  '-': 'M-.5 7H10.5',
  x: 'M.5 2.5L9.5 11.5M9.5 2.5L.5 11.5',
  '÷': 'M-.5 7H10.5M5 2V2.1M5 11.9V12',
  '=': 'M-.5 4.4H10.5M-.5 9.6H10.5',
};

const DIGIT = 12.4;
const SPACE = 3.2;
/** So that a short equation does not become larger than its board. */
const LEAST_WIDTH = 76;

/** An equation in one line, such as "7 x 3 = 21". It fills the width of its picture. */
export function chalk(equation: string): string {
  let end = 0;
  const strokes = [...equation].map((sign) => {
    const from = end;
    end += sign === ' ' ? SPACE : DIGIT;
    return sign === ' ' ? '' : `<path transform="translate(${from.toFixed(1)})" d="${STROKES[sign]}"/>`;
  });
  const width = end - DIGIT + 10;
  const field = Math.max(width, LEAST_WIDTH) + 3;
  return `<svg viewBox="${(width - field) / 2} -1 ${field} 16" fill="none" stroke="#fff" stroke-width="2.5" stroke-linecap="round" stroke-linejoin="round">${strokes.join('')}</svg>`;
}
