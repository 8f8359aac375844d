import useEmblaCarousel from 'embla-carousel-react';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { isCovered } from '../../navigation/covered.ts';
import { prefersStill } from '../../services/phone/prefersStill.ts';
import { classes } from '../classes.ts';
import css from './Carousel.module.css';
import { enlargeMiddle } from './enlargeMiddle.ts';
import { turnTouches } from './turnTouches.ts';

/** "controller" is every move that neither the clock nor a finger began, such as that of a key. */
export type CarouselPageChangeReason = 'timed' | 'manual' | 'controller';

interface CarouselProps {
  readonly items: readonly ReactNode[];
  /** For a screen reader: what the pages are. */
  readonly label: string;
  /** Width over height. Where a class gives the height, it is not needed. */
  readonly ratio?: number;
  readonly initialPage?: number;
  /** Moves there when it changes, for a page that is also chosen elsewhere. */
  readonly page?: number;
  /** After the last page comes the first one again. */
  readonly endless?: boolean;
  /** How long a page stays before the next one comes by itself. */
  readonly advanceEveryMs?: number | undefined;
  readonly direction?: 'horizontal' | 'vertical';
  /** The pages beside the middle one are smaller. */
  readonly enlargeCentre?: boolean;
  /** It comes to rest at once, for pictures that are leafed through. */
  readonly isQuick?: boolean;
  readonly onPageChange?: (page: number, reason: CarouselPageChangeReason) => void;
  readonly className?: string;
}

/** Embla's own measure: a page takes 800 ms to come to rest, or 300. */
const PACE = 32;
const QUICK_PACE = 14;
/** So near its place a page is put there. By itself Embla goes on for as many frames again. */
const NEARLY_THERE_PX = 0.25;

/** Pages side by side. It rests under a finger, out of sight, and where motion is unwelcome. */
export function Carousel(props: CarouselProps) {
  const {
    items,
    label,
    ratio = 16 / 9,
    initialPage = 0,
    endless = true,
    advanceEveryMs,
    enlargeCentre,
  } = props;
  const axis = props.direction === 'vertical' ? 'y' : 'x';
  // Embla sets up the carousel anew when its start changes, even in the middle of a move.
  const [startIndex] = useState(initialPage);
  const [view, embla] = useEmblaCarousel({
    axis,
    loop: endless,
    startIndex,
    duration: props.isQuick ? QUICK_PACE : PACE,
  });
  const onPageChange = useEffectEvent((page: number, reason: CarouselPageChangeReason) =>
    props.onPageChange?.(page, reason),
  );

  useEffect(() => {
    if (!embla) return;
    let reason: CarouselPageChangeReason = 'controller';
    let timer: ReturnType<typeof setInterval> | undefined;
    const rest = () => clearInterval(timer);
    const start = () => {
      rest();
      if (advanceEveryMs && !prefersStill() && items.length > 1) timer = setInterval(advance, advanceEveryMs);
    };
    const advance = () => {
      const root = embla.rootNode();
      const { top, bottom } = root.getBoundingClientRect();
      const isScrolledAway = bottom < 0 || top > innerHeight;
      if (isScrolledAway || !root.checkVisibility() || isCovered(root)) return;
      const former = reason;
      reason = 'timed';
      if (embla.canScrollNext()) embla.scrollNext();
      else embla.scrollTo(0);
      reason = former;
    };
    const touch = () => {
      rest();
      reason = 'manual';
    };
    const select = () => onPageChange(embla.selectedScrollSnap(), reason);
    const settle = () => {
      const { dragHandler, location, scrollBody, target } = embla.internalEngine();
      const isNear = Math.abs(target.get() - location.get()) < NEARLY_THERE_PX;
      // biome-ignore lint/correctness/useHookAtTopLevel: it is Embla's, and no hook.
      if (isNear && !dragHandler.pointerDown()) scrollBody.useDuration(0);
    };
    embla.on('pointerDown', touch).on('pointerUp', start).on('select', select).on('scroll', settle);
    start();
    return () => {
      rest();
      embla.off('pointerDown', touch).off('pointerUp', start).off('select', select).off('scroll', settle);
    };
  }, [embla, advanceEveryMs, items.length]);

  const { page = initialPage } = props;
  useEffect(() => {
    if (embla && embla.selectedScrollSnap() !== page) embla.scrollTo(page, prefersStill());
  }, [embla, page]);

  useEffect(() => embla && turnTouches(embla.rootNode()), [embla]);
  useEffect(
    () => (embla && enlargeCentre ? enlargeMiddle(embla, axis) : undefined),
    [embla, enlargeCentre, axis],
  );

  return (
    <section
      ref={view}
      aria-label={label}
      aria-roledescription="carousel"
      className={classes(css.view, props.className)}
      style={{ aspectRatio: ratio }}
    >
      <div className={classes(css.pages, axis === 'y' && css.vertical)}>
        {items.map((item, page) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a page is its place in the row.
          <div key={page} className={css.page}>
            <div className={css.content}>{item}</div>
          </div>
        ))}
      </div>
    </section>
  );
}
