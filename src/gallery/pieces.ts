import type { Examples } from '../ui/examples.ts';

const files = import.meta.glob<Examples>('/src/**/*.examples.tsx', { import: 'default' });

/** Their states are running games, too many to run at once: unless one is chosen, the first is drawn. */
export const drawnOneAtATime: ReadonlySet<string> = new Set(['GameRound']);

/** Every piece that has examples, by its name. */
export const pieces = new Map(
  Object.entries(files)
    .map(([path, load]) => [path.split('/').at(-1)!.replace('.examples.tsx', ''), load] as const)
    .sort(([a], [b]) => a.localeCompare(b)),
);
