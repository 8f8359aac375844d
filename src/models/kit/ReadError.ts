/** JSON that cannot be read as the wanted record. */
export class ReadError extends Error {
  override readonly name = 'ReadError';
  /** The path to the wrong value: "config.size.totalSize", "sortedUsers[3].rank". */
  path = '';

  /** Each record and list adds its key while the error passes through it. */
  within(step: string): this {
    this.path = this.path && !this.path.startsWith('[') ? `${step}.${this.path}` : step + this.path;
    return this;
  }
}

export function wrongType(expected: string, json: unknown): ReadError {
  const found = json == null ? 'nothing' : Array.isArray(json) ? 'a list' : `a value of type ${typeof json}`;
  return new ReadError(`Expected ${expected}, found ${found}`);
}
