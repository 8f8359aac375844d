import {
  createContext,
  createElement,
  type ReactNode,
  useContext,
  useEffect,
  useEffectEvent,
  useRef,
  useSyncExternalStore,
} from 'react';
import { equals } from '../value/value.ts';
import type { Container } from './container.ts';
import type { Provider } from './providers.ts';

const ContainerContext = createContext<Container | undefined>(undefined);

export const ContainerScope = ({ container, children }: { container: Container; children: ReactNode }) =>
  createElement(ContainerContext, { value: container }, children);

export function useContainer(): Container {
  const container = useContext(ContainerContext);
  if (!container) throw new Error('This view stands outside the container');
  return container;
}

/** Whether anybody can see a view. */
export interface Sight {
  isSeen(): boolean;
  subscribe(listener: () => void): () => void;
}

/**
 * Renders again when the value changes; with `select`, only when the selection changes by value. With `sight`, changes
 * that nobody would see wait.
 */
export function useProvider<T>(provider: Provider<T>): T;
export function useProvider<T, S>(provider: Provider<T>, select: (value: T) => S, sight?: Sight): S;
export function useProvider<T, S>(provider: Provider<T>, select?: (value: T) => S, sight?: Sight): T | S {
  const container = useContainer();
  const last = useRef<{ readonly selection: S } | undefined>(undefined);
  return useSyncExternalStore(useSubscribe(container, provider, sight), () => {
    const value = container.read(provider);
    if (!select) return value;
    const selection = select(value);
    if (!last.current || !equals(selection, last.current.selection)) last.current = { selection };
    return last.current.selection;
  });
}

/** The operations of a notifier. Its state does not make this view render. */
export function useNotifier<N>(provider: Provider<unknown, N>): N {
  const container = useContainer();
  return useSyncExternalStore(useSubscribe(container, provider), () => container.notifier(provider));
}

/** Calls `listener` after each change while the view is there, without rendering. */
export function useListen<T>(provider: Provider<T>, listener: (next: T, previous: T) => void): void {
  const container = useContainer();
  const onChange = useEffectEvent(listener);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a member is the same when its id is.
  useEffect(
    () => container.listen(provider, (next, previous) => onChange(next, previous)),
    [container, provider.id],
  );
}

function useSubscribe(container: Container, provider: Provider<unknown>, sight?: Sight) {
  const subscribe = useRef<{ id: string; container: Container; to: (listener: () => void) => () => void }>(
    undefined,
  );
  if (subscribe.current?.id !== provider.id || subscribe.current.container !== container) {
    const to = (listener: () => void) => container.subscribe(provider, listener);
    subscribe.current = { id: provider.id, container, to: sight ? whileSeen(sight, to) : to };
  }
  return subscribe.current.to;
}

const whileSeen = (sight: Sight, subscribe: Sight['subscribe']) => (listener: () => void) => {
  let stop = sight.isSeen() ? subscribe(listener) : undefined;
  const stopLooking = sight.subscribe(() => {
    if (sight.isSeen() === (stop !== undefined)) return;
    if (stop) {
      stop();
      stop = undefined;
    } else {
      stop = subscribe(listener);
      listener();
    }
  });
  return () => {
    stopLooking();
    stop?.();
  };
};
