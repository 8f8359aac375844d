import { provider, stateProvider } from '../../container/providers.ts';
import type { Writer } from '../../container/ref.ts';

/** How many effects that mute the music are playing. */
const mutingEffectsProvider = stateProvider('mutingEffectsProvider', () => 0, {
  keepAlive: true,
  belongsTo: 'phone',
});

export const isMusicMutedProvider = provider(
  'isMusicMutedProvider',
  (ref) => ref.watch(mutingEffectsProvider) > 0,
);

/** Returns a function that unmutes; calling it twice does nothing. */
export function muteMusic(ref: Writer): () => void {
  const effects = ref.notifier(mutingEffectsProvider);
  effects.state += 1;
  let isOver = false;
  return () => {
    if (!isOver) effects.state -= 1;
    isOver = true;
  };
}
