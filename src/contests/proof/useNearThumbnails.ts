import { type RefObject, useEffect } from 'react';

/** Fetches the pictures of a strip that are in sight, and the next one, without a render while it is flung. */
export function useNearThumbnails(strip: RefObject<HTMLElement | null>, tries: number): void {
  // biome-ignore lint/correctness/useExhaustiveDependencies: a picture that is tried again is another element.
  useEffect(() => {
    const view = strip.current!;
    const pictures = view.querySelectorAll<HTMLImageElement>('img[data-address]:not([src])');
    const next = (pictures[0]?.offsetWidth ?? 0) + 1;
    const sight = new IntersectionObserver(
      (entries) => {
        for (const { isIntersecting, target } of entries) {
          if (!isIntersecting || !(target instanceof HTMLImageElement)) continue;
          target.src = target.dataset.address!;
          sight.unobserve(target);
        }
      },
      { root: view, rootMargin: `0px ${next}px 0px 0px` },
    );
    for (const picture of pictures) sight.observe(picture);
    return () => sight.disconnect();
  }, [strip, tries]);
}
