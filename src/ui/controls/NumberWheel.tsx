import type { EmblaCarouselType } from 'embla-carousel';
import useEmblaCarousel from 'embla-carousel-react';
import { type KeyboardEvent, useEffect, useEffectEvent, useState } from 'react';
import { prefersReducedMotion } from '../../services/phone/prefersReducedMotion.ts';
import { classes } from '../classes.ts';
import css from './NumberWheel.module.css';

interface NumberWheelProps {
  /** "Hours", "Minutes" */
  readonly label: string;
  /** The wheel has the numbers from 0 to `count - 1`. */
  readonly count: number;
  readonly step?: number;
  readonly value: number;
  readonly onChange: (value: number) => void;
  readonly faultId?: string | undefined;
}

/** 0 is shown as "00". */
const textOf = (value: number): string => (value === 0 ? '00' : String(value));

/** Distance from the middle, in `--px`, and scale of the chosen number and of the next ones. */
const DRUM_STEPS = [
  [0, 1],
  [32, 0.56],
  [52, 0.42],
  [72, 0.3],
] as const;
/** The height of a number in the layout, in `--px`. */
const ROW_HEIGHT = 34;

function drumStepAt(away: number): readonly [offset: number, size: number] {
  const from = Math.min(DRUM_STEPS.length - 2, Math.floor(away));
  const [near, far] = [DRUM_STEPS[from]!, DRUM_STEPS[from + 1]!];
  const share = Math.min(1, away - from);
  return [near[0] + (far[0] - near[0]) * share, near[1] + (far[1] - near[1]) * share];
}

/** Moves and shrinks the numbers as if they stood on a drum. */
function drawDrum(embla: EmblaCarouselType): void {
  const position = embla.scrollProgress();
  const places = embla.scrollSnapList();
  for (const [index, element] of embla.slideNodes().entries()) {
    let away = (places[index]! - position) * places.length;
    // After the last number comes the first one again.
    away -= Math.round(away / places.length) * places.length;
    const isNear = Math.abs(away) < DRUM_STEPS.length - 1;
    const [offset, size] = drumStepAt(Math.abs(away));
    const number = element.firstElementChild as HTMLElement;
    number.style.visibility = isNear ? '' : 'hidden';
    if (!isNear) continue;
    const shift = Math.sign(away) * (offset - Math.abs(away) * ROW_HEIGHT);
    number.style.transform = `translateY(calc(${shift.toFixed(2)} * var(--px))) scale(${size.toFixed(3)})`;
  }
}

/** An endless wheel of numbers, turned with the thumb or with the arrow keys. */
export function NumberWheel({ label, count, step = 1, value, onChange, faultId }: NumberWheelProps) {
  const length = count / step;
  const index = Math.round(value / step) % length;
  // Embla sets up the wheel anew when `startIndex` changes, even while it turns.
  const [startIndex] = useState(index);
  const [view, embla] = useEmblaCarousel({
    axis: 'y',
    loop: true,
    dragFree: false,
    skipSnaps: true,
    startIndex,
    duration: 20,
  });
  const select = useEffectEvent(() => {
    const chosen = embla!.selectedScrollSnap() * step;
    if (chosen !== value) onChange(chosen);
  });
  useEffect(() => {
    if (!embla) return;
    const draw = () => drawDrum(embla);
    draw();
    embla.on('scroll', draw).on('reInit', draw).on('select', select);
    return () => {
      embla.off('scroll', draw).off('reInit', draw).off('select', select);
    };
  }, [embla]);
  useEffect(() => {
    if (embla && embla.selectedScrollSnap() !== index) embla.scrollTo(index, prefersReducedMotion());
  }, [embla, index]);

  const turn = (event: KeyboardEvent) => {
    const by = { ArrowUp: 1, ArrowDown: -1 }[event.key];
    if (!by) return;
    event.preventDefault();
    onChange(((index + by + length) % length) * step);
  };
  return (
    <div
      role="spinbutton"
      tabIndex={0}
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={count - step}
      aria-valuenow={value}
      aria-valuetext={textOf(value)}
      aria-describedby={faultId}
      className={css.drum}
      onKeyDown={turn}
    >
      <div ref={view} className={css.view} aria-hidden="true">
        <div className={css.numbers}>
          {Array.from({ length }, (_, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a number is its place on the wheel.
            <div key={place} className={css.place}>
              <span className={classes(css.number)}>{textOf(place * step)}</span>
            </div>
          ))}
        </div>
      </div>
    </div>
  );
}
