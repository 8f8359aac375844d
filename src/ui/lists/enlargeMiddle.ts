import type { EmblaCarouselType } from 'embla-carousel';

/** How much smaller a page is that stands a whole page away from the middle. */
const LOSS = 0.3;

/** Makes the pages beside the middle smaller while they move. Returns how to stop. */
export function enlargeMiddle(embla: EmblaCarouselType, axis: 'x' | 'y'): () => void {
  const draw = () => {
    const position = embla.scrollProgress();
    const places = embla.scrollSnapList();
    const isEndless = embla.internalEngine().options.loop;
    // The places go from 0 to 1; an endless carousel comes back to the first one a page later.
    const pageLength = isEndless ? 1 / places.length : 1 / Math.max(1, places.length - 1);
    for (const [page, element] of embla.slideNodes().entries()) {
      const away = Math.abs(places[page]! - position);
      const offset = Math.min(away, isEndless ? Math.abs(1 - away) : away) / pageLength;
      const content = element.firstElementChild as HTMLElement;
      content.style.transform = `scale(${1 - Math.min(1, offset) * LOSS})`;
      content.style.transformOrigin = axis === 'x' ? 'center' : 'top';
    }
  };
  draw();
  embla.on('scroll', draw).on('reInit', draw);
  return () => {
    embla.off('scroll', draw).off('reInit', draw);
  };
}
