import type { EmblaCarouselType } from 'embla-carousel';

/** How much smaller the neighbours of the middle page are. */
const SHRINK_PER_PAGE = 0.3;

/** Makes the pages beside the middle smaller while they move. Returns a function that stops it. */
export function enlargeMiddle(embla: EmblaCarouselType, axis: 'x' | 'y'): () => void {
  const draw = () => {
    const position = embla.scrollProgress();
    const places = embla.scrollSnapList();
    const isEndless = embla.internalEngine().options.loop;
    // The places go from 0 to 1; an endless carousel comes back to the first one a page later.
    const pageLength = isEndless ? 1 / places.length : 1 / Math.max(1, places.length - 1);
    for (const [page, element] of embla.slideNodes().entries()) {
      const distance = Math.abs(places[page]! - position);
      const offset = Math.min(distance, isEndless ? Math.abs(1 - distance) : distance) / pageLength;
      const content = element.firstElementChild as HTMLElement;
      content.style.transform = `scale(${1 - Math.min(1, offset) * SHRINK_PER_PAGE})`;
      content.style.transformOrigin = axis === 'x' ? 'center' : 'top';
    }
  };
  draw();
  embla.on('scroll', draw).on('reInit', draw);
  return () => {
    embla.off('scroll', draw).off('reInit', draw);
  };
}
