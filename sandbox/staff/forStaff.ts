import { isStaff } from '../accounts/account.ts';
import type { Asked } from '../part.ts';
import { Refusal } from '../refusal.ts';

export function requireStaff({ viewer }: Asked): void {
  if (!isStaff(viewer)) throw new Refusal('Only staff can do this');
}

/** A mutation that only staff may send. It answers true. */
export const forStaff =
  <Args>(run: (args: Args, asked: Asked) => void) =>
  (args: Args, asked: Asked): true => {
    requireStaff(asked);
    run(args, asked);
    return true;
  };
