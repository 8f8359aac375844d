/** `rank` draws the list of results; the others somebody who is found. `x` is where the light stands. */
export function shot(what: {
  readonly rank?: number;
  readonly map?: 'erangel' | 'livik' | 'nusa';
  readonly hides?: 'bush' | 'trunk' | 'crate' | 'snowman' | 'cactus';
  readonly who?: string;
  readonly x?: number;
}): string;
