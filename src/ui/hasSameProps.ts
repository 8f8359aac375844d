import { equals } from '../value/value.ts';

/** For `memo`, where records come anew with each answer. A function written inside `memo` breaks hot reloading. */
export const hasSameProps = (before: object, after: object): boolean => equals(before, after, true);
