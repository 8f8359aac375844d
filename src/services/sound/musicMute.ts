import { provider, stateProvider } from '../../container/providers.ts';
import type { Writer } from '../../container/ref.ts';

/** How many effects are running that want to be heard without music. */
const mutingEffectsProvider = stateProvider('mutingEffectsProvider', () => 0, {
  keepAlive: true,
  belongsTo: 'phone',
});

export const isMusicMutedProvider = provider(
  'isMusicMutedProvider',
  (ref) => ref.watch(mutingEffectsProvider) > 0,
);

/** Returns how to unmute; a second call changes nothing. */
export function muteMusic(ref: Writer): () => void {
  const effects = ref.notifier(mutingEffectsProvider);
  effects.state += 1;
  let isOver = false;
  return () => {
    if (!isOver) effects.state -= 1;
    isOver = true;
  };
}
