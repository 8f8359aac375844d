import type { Hold, WindowsPort } from '../windows.ts';

const NAME = 'window';

function readOwnName(): string {
  const known = sessionStorage.getItem(NAME);
  if (known) return known;
  const name = String(Math.random());
  sessionStorage.setItem(NAME, name);
  return name;
}

export const windows: WindowsPort = {
  get ownName() {
    return readOwnName();
  },
  async hold(name) {
    // Browsers offer locks only to pages from a safe address.
    const locks: LockManager | undefined = navigator.locks;
    if (!locks) return { hadToWait: false, release() {} };
    return (await take(locks, name, true)) ?? (await take(locks, name, false))!;
  },
};

/** Undefined when another window has the lock and `ifAvailable` is set. */
const take = (locks: LockManager, name: string, ifAvailable: boolean): Promise<Hold | undefined> =>
  new Promise((resolve, reject) => {
    const holdOn = (lock: Lock | null) =>
      lock
        ? new Promise<void>((release) => resolve({ hadToWait: !ifAvailable, release: () => release() }))
        : resolve(undefined);
    locks.request(name, { ifAvailable }, holdOn).catch(reject);
  });
