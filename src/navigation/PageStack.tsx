import { type ReactNode, useCallback, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { keepFocusOnTop } from './covered.ts';
import { PageFrame } from './PageFrame.tsx';
import type { Router } from './router.ts';
import { drawnPages, nextScene, settled } from './scene.ts';
import type { OpenPage } from './stack.ts';

interface PageStackProps {
  readonly router: Router;
  readonly content: (page: OpenPage) => ReactNode;
}

/**
 * All open pages, one over the other. Those below the top one keep their scroll position and their state, but cannot be
 * seen, touched or focused.
 */
export function PageStack({ router, content }: PageStackProps) {
  const { pages, layers, ahead } = useSyncExternalStore(router.subscribe, router.shown);
  const [scene, setScene] = useState(() => settled(pages));
  if (scene.pages !== pages) setScene(nextScene(scene, pages));
  // A menu that opens a page stays drawn until the page has covered it.
  const under = useRef(layers);
  if (!scene.isArriving && scene.pages === pages) under.current = layers;
  const drawnLayers = scene.isArriving ? [...new Set([...under.current, ...layers])] : layers;
  const settle = useCallback(() => setScene((now) => settled(now.pages)), []);

  useEffect(keepFocusOnTop, []);
  useEffect(() => {
    // A control may use Escape itself. The layer is noted first, so that one key press never closes two.
    let layer = router.topLayer();
    const note = () => {
      layer = router.topLayer();
    };
    const close = (event: KeyboardEvent) => {
      if (event.key === 'Escape' && !event.defaultPrevented && layer?.isDismissible) layer.dismiss();
    };
    addEventListener('keydown', note, true);
    addEventListener('keydown', close);
    return () => {
      removeEventListener('keydown', note, true);
      removeEventListener('keydown', close);
    };
  }, [router]);

  const drawn = drawnPages(scene);
  if (ahead) drawn.push({ page: ahead, isTop: false, isSeen: false, isLeaving: false });
  return drawn.map(({ page, isTop, isSeen, isLeaving }) => (
    <PageFrame
      key={page.id}
      router={router}
      page={page}
      isTop={isTop}
      isSeen={isSeen}
      isLeaving={isLeaving}
      isArriving={isTop && scene.isArriving}
      isAhead={page === ahead}
      layers={drawnLayers}
      onSettled={settle}
    >
      {content(page)}
    </PageFrame>
  ));
}
