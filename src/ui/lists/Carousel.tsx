import useEmblaCarousel from 'embla-carousel-react';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { isCovered } from '../../navigation/covered.ts';
import { prefersReducedMotion } from '../../services/phone/prefersReducedMotion.ts';
import { classes } from '../classes.ts';
import { useIsPainted } from '../motion/useIsPainted.ts';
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
  /** Shortens the animation, for pictures that players flip through. */
  readonly isQuick?: boolean;
  readonly onPageChange?: (page: number, reason: CarouselPageChangeReason) => void;
  readonly className?: string;
}

/** In Embla's own unit: a move takes about 800 ms, a quick one 300 ms. */
const EMBLA_DURATION = 32;
const QUICK_EMBLA_DURATION = 14;
/** Ends a move at this distance. Embla alone would need twice as many frames. */
const SNAP_WITHIN_PX = 0.25;

/** Pages side by side. It does not advance while it is touched or out of sight, nor with reduced motion. */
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
  // Embla sets up the carousel anew when `startIndex` changes, even during a move.
  const [startIndex] = useState(initialPage);
  const [view, embla] = useEmblaCarousel({
    axis,
    loop: endless,
    startIndex,
    duration: props.isQuick ? QUICK_EMBLA_DURATION : EMBLA_DURATION,
  });
  const onPageChange = useEffectEvent((page: number, reason: CarouselPageChangeReason) =>
    props.onPageChange?.(page, reason),
  );

  useEffect(() => {
    if (!embla) return;
    let reason: CarouselPageChangeReason = 'controller';
    let timer: ReturnType<typeof setInterval> | undefined;
    const stopTimer = () => clearInterval(timer);
    const startTimer = () => {
      stopTimer();
      if (advanceEveryMs && !prefersReducedMotion() && items.length > 1)
        timer = setInterval(advance, advanceEveryMs);
    };
    const advance = () => {
      const root = embla.rootNode();
      const { top, bottom } = root.getBoundingClientRect();
      const isScrolledAway = bottom < 0 || top > innerHeight;
      if (isScrolledAway || !root.checkVisibility() || isCovered(root)) return;
      const reasonBefore = reason;
      reason = 'timed';
      if (embla.canScrollNext()) embla.scrollNext();
      else embla.scrollTo(0);
      reason = reasonBefore;
    };
    const touch = () => {
      stopTimer();
      reason = 'manual';
    };
    const select = () => onPageChange(embla.selectedScrollSnap(), reason);
    const settle = () => {
      const { dragHandler, location, scrollBody, target } = embla.internalEngine();
      const isNear = Math.abs(target.get() - location.get()) < SNAP_WITHIN_PX;
      // biome-ignore lint/correctness/useHookAtTopLevel: it is Embla's, and no hook.
      if (isNear && !dragHandler.pointerDown()) scrollBody.useDuration(0);
    };
    embla.on('pointerDown', touch).on('pointerUp', startTimer).on('select', select).on('scroll', settle);
    startTimer();
    return () => {
      stopTimer();
      embla
        .off('pointerDown', touch)
        .off('pointerUp', startTimer)
        .off('select', select)
        .off('scroll', settle);
    };
  }, [embla, advanceEveryMs, items.length]);

  const { page = initialPage } = props;
  useEffect(() => {
    if (embla && embla.selectedScrollSnap() !== page) embla.scrollTo(page, prefersReducedMotion());
  }, [embla, page]);

  useEffect(() => embla && turnTouches(embla.rootNode()), [embla]);
  useEffect(
    () => (embla && enlargeCentre ? enlargeMiddle(embla, axis) : undefined),
    [embla, enlargeCentre, axis],
  );

  const isPainted = useIsPainted();
  const isInFirstView = (page: number) => enlargeCentre || page === initialPage;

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
            {(isPainted || isInFirstView(page)) && <div className={css.content}>{item}</div>}
          </div>
        ))}
      </div>
    </section>
  );
}
