import type { Reporter, TestCase, TestResult } from '@playwright/test/reporter';

const line = ([name = '', ...figures]: readonly string[]) =>
  console.log(name.padEnd(46), ...figures.map((figure) => figure.padStart(11)));

/** Prints each row as it is measured: the middle value of several runs, and how far they lie apart. */
export default class Table implements Reporter {
  onBegin(): void {
    line(['', 'middle', 'lowest', 'highest', 'aim']);
  }

  onTestEnd(test: TestCase, result: TestResult): void {
    for (const { type, description } of result.annotations) {
      if (type === 'row') line(JSON.parse(description ?? '[]'));
    }
    if (result.status !== 'passed') line([test.title, 'not measured']);
    for (const error of result.errors) console.error(error.message);
  }
}
