import type { Reporter, TestCase, TestResult } from '@playwright/test/reporter';

/** Prints the measured rows as one table: the middle value of several runs, and how far they lie apart. */
export default class Table implements Reporter {
  readonly #rows: string[][] = [['', 'middle', 'lowest', 'highest', 'aim']];

  onTestEnd(test: TestCase, result: TestResult): void {
    for (const { type, description } of result.annotations) {
      if (type === 'row') this.#rows.push(JSON.parse(description ?? '[]'));
    }
    if (result.status !== 'passed') this.#rows.push([test.title, 'not measured', '', '', '']);
    for (const error of result.errors) console.error(error.message);
  }

  onEnd(): void {
    const widths =
      this.#rows[0]?.map((_, column) => Math.max(...this.#rows.map((row) => row[column]?.length ?? 0))) ?? [];
    for (const row of this.#rows) {
      const [name = '', ...figures] = row.map((cell, column) =>
        column === 0 ? cell.padEnd(widths[column] ?? 0) : cell.padStart(widths[column] ?? 0),
      );
      console.log([name, ...figures].join('  '));
    }
  }
}
