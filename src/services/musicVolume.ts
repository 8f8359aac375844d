import type { Ref } from '../container/container.ts';
import { provider, stateProvider } from '../container/providers.ts';

export type BackgroundVolumeState = 'muted' | 'low' | 'high';

const VOLUMES: Readonly<Record<BackgroundVolumeState, number>> = { muted: 0, low: 0.05, high: 0.1 };

/** The user's choice for the background music. Effects that silence it leave it alone. */
export const backgroundVolumeStateProvider = stateProvider<BackgroundVolumeState>(
  'backgroundVolumeStateProvider',
  () => 'low',
  { keepAlive: true },
);

/** How many effects are running that want to be heard without music. */
const mutingEffectsProvider = stateProvider('mutingEffectsProvider', () => 0, { keepAlive: true });

/** How loud the background music is now. */
export const musicVolumeProvider = provider('musicVolumeProvider', (ref) =>
  ref.watch(mutingEffectsProvider) > 0 ? 0 : VOLUMES[ref.watch(backgroundVolumeStateProvider)],
);

/** Returns how to give the music back; a second call changes nothing. */
export function muteMusic(ref: Pick<Ref, 'notifier'>): () => void {
  const effects = ref.notifier(mutingEffectsProvider);
  effects.state += 1;
  let isOver = false;
  return () => {
    if (!isOver) effects.state -= 1;
    isOver = true;
  };
}
