import { useEffect, useEffectEvent } from 'react';
import type { Container } from '../container/container.ts';
import { provider } from '../container/providers.ts';
import { useContainer } from '../container/react.ts';

const openLayersProvider = provider('openJoinLayersProvider', () => new Set<() => void>(), {
  keepAlive: true,
  belongsTo: 'phone',
});

/** For the join drawer and what opens over it: they close when another drawer opens. */
export function useJoinLayer(onReplaced: () => void): void {
  const container = useContainer();
  const close = useEffectEvent(onReplaced);
  useEffect(() => {
    const layers = container.read(openLayersProvider);
    const own = () => close();
    layers.add(own);
    return () => {
      layers.delete(own);
    };
  }, [container]);
}

/** Whether any was open. */
export function closeJoinLayers(container: Container): boolean {
  const open = [...container.read(openLayersProvider)];
  for (const close of open) close();
  return open.length > 0;
}
