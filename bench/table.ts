import type { Reporter, TestCase, TestError, TestResult } from '@playwright/test/reporter';
import { rowsOfTests } from './rows.ts';

/** What a test notes for a row, under the row's name. */
export interface Measured {
  readonly of?: string | undefined;
  readonly values: readonly number[];
}

const line = ([name = '', ...figures]: readonly string[]) =>
  console.log(name.padEnd(46), ...figures.map((figure) => figure.padStart(11)));

/** Prints each row as it is measured: the middle value of several runs, and how far they lie apart. */
export default class Table implements Reporter {
  onBegin(): void {
    line(['', 'middle', 'lowest', 'highest', 'aim']);
  }

  onTestEnd(test: TestCase, { annotations, errors }: TestResult): void {
    for (const [name, unit, aim = ''] of test.titlePath().flatMap((title) => rowsOfTests[title] ?? [])) {
      const show = (value = 0) => `${value < 10 ? value.toFixed(1) : Math.round(value)} ${unit}`;
      const notes = annotations.filter(({ type }) => type === name);
      if (notes.length === 0) line([name, 'not measured']);
      for (const { description = '' } of notes) {
        const { of, values }: Measured = JSON.parse(description);
        const sorted = values.toSorted((a, b) => a - b);
        const figures = [sorted[sorted.length >> 1], sorted[0], sorted.at(-1)].map(show);
        line([of ? `${name}, ${of}` : name, ...figures, aim]);
      }
    }
    for (const { message } of errors) console.error(message);
  }

  onError({ message }: TestError): void {
    console.error(message);
  }
}
