import { holds, nothing, type UnionOf, union } from '../../value/states.ts';

/** For states that tell whether their button works. The button itself takes `busy`. */
export const OutlinedButtonState = union('OutlinedButtonState', {
  idle: holds<{ showButton: boolean }>(),
  busy: nothing,
});
export type OutlinedButtonState = UnionOf<typeof OutlinedButtonState>;
