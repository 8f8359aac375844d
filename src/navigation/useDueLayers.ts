import { useRef } from 'react';
import type { Provider } from '../container/providers.ts';
import { useContainer } from '../container/react.ts';
import type { Writer } from '../container/ref.ts';
import { reportFailure } from '../services/log/errorReporter.ts';
import { appLogger } from '../services/log/log.ts';
import { onReturn } from '../services/phone/onReturn.ts';
import { type Page, usePage, useWhileOnTop } from './navigation.ts';

/** A popup or sheet that opens by itself, to be seen or answered once. */
export interface DueLayer {
  readonly name: string;
  readonly isDue: (ref: Writer) => boolean | Promise<boolean>;
  /** A change of these can make it due while the page is open. */
  readonly wokenBy?: readonly Provider<unknown>[];
  /** Fetches the code of what is shown, and all else that it begins with. */
  readonly load: (ref: Writer) => Promise<(ref: Writer) => Promise<unknown>>;
  /** Runs once the player has closed it. If another page has covered it, it was not answered and comes again. */
  readonly finish?: (ref: Writer) => void;
}

interface Walk {
  readonly subject: string;
  readonly layers: readonly DueLayer[];
  /** Others are to be shown instead, so this walk ends before its next layer. */
  readonly isReplaced?: () => boolean;
}

type LayeredPage = Pick<Page, 'isOnTop' | 'hasLayers' | 'subscribe'>;

/** Waits until no layer covers the page. False when another page does. */
const isFree = (page: LayeredPage): Promise<boolean> =>
  new Promise((resolve) => {
    const look = () => {
      if (page.isOnTop() && page.hasLayers()) return;
      stop();
      resolve(page.isOnTop());
    };
    const stop = page.subscribe(look);
    look();
  });

/** Shows all layers that are due, one after the other, while the page is on top. */
export async function showDueLayers(
  ref: Writer,
  page: LayeredPage,
  { subject, layers, isReplaced = () => false }: Walk,
): Promise<void> {
  /** If it cannot be found out, it is not due. */
  async function isWanted({ name, isDue }: DueLayer): Promise<boolean> {
    try {
      return await isDue(ref);
    } catch (error) {
      reportFailure(ref, `finding out about ${name}`, error);
      return false;
    }
  }

  /** Undefined when the layer is not due, or the page is covered. */
  async function prepare(layer: DueLayer) {
    while (await isFree(page)) {
      if (!(await isWanted(layer))) return undefined;
      const show = await layer.load(ref);
      // The player may have opened something else meanwhile.
      if (page.isOnTop() && !page.hasLayers()) return show;
    }
    return undefined;
  }

  for (const layer of layers) {
    const show = await prepare(layer);
    if (!page.isOnTop() || isReplaced()) return;
    if (!show) {
      appLogger.verbose(`${subject}: ${layer.name} is completed`);
      continue;
    }
    appLogger.verbose(`next ${subject} is ${layer.name}`);
    await show(ref);
    // Another page has covered it, so it was not answered. Another player may even have signed in.
    if (!page.isOnTop()) return;
    layer.finish?.(ref);
  }
  appLogger.verbose(`all ${subject}s are done`);
}

interface DueLayersOptions {
  /** Checks again when this value changes. */
  readonly changed?: unknown;
  /** The player sees the page before something covers it. */
  readonly afterMs?: number;
}

/**
 * Shows what is due whenever the page comes into view, or the app comes back to the front. `subject` is what the log
 * calls one of the layers.
 */
export function useDueLayers(
  subject: string,
  layers: readonly DueLayer[],
  { changed, afterMs = 300 }: DueLayersOptions = {},
): void {
  const container = useContainer();
  const page = usePage();
  const isUnderWay = useRef(false);
  /** The newest ones, for another walk after the one that is under way. */
  const wanted = useRef<readonly DueLayer[]>(undefined);

  const start = () => {
    if (layers.length === 0) return undefined;
    const run = async () => {
      wanted.current = layers;
      if (isUnderWay.current) return;
      isUnderWay.current = true;
      while (wanted.current) {
        const due = wanted.current;
        wanted.current = undefined;
        const isReplaced = () => (wanted.current ?? due) !== due;
        try {
          await showDueLayers(container, page, { subject, layers: due, isReplaced });
        } catch (error) {
          reportFailure(container, `running the ${subject}s`, error);
        }
      }
      isUnderWay.current = false;
    };
    let timer: ReturnType<typeof setTimeout> | undefined;
    const runSoon = () => {
      clearTimeout(timer);
      timer = setTimeout(run, afterMs);
    };
    runSoon();
    const stops = [
      onReturn(container, run),
      ...layers.flatMap(({ wokenBy = [] }) => wokenBy.map((cause) => container.listen(cause, runSoon))),
    ];
    return () => {
      clearTimeout(timer);
      for (const stop of stops) stop();
    };
  };
  useWhileOnTop(start, layers, changed);
}
