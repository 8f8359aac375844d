import { equals } from '../value/value.ts';

/** For `memo`: compares records by value. A function written inside `memo` would break hot reloading. */
export const hasSameProps = (before: object, after: object): boolean => equals(before, after);
