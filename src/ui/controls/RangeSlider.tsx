import { type CSSProperties, type PointerEvent, useRef } from 'react';
import surface from '../boards/surfaces.module.css';
import { classes } from '../classes.ts';
import { Picture, type PictureName } from '../pictures/Picture.tsx';
import css from './RangeSlider.module.css';

interface RangeSliderProps {
  readonly label: string;
  readonly value: number;
  readonly min: number;
  readonly max: number;
  readonly onChange: (value: number) => void;
  /** Drawn on the knob: what is moved. */
  readonly thing: PictureName;
  /** How the value is said, where that is not the number alone. */
  readonly valueText?: string;
  /** Stand under the ends. */
  readonly ends: readonly [min: string, max: string];
  readonly color?: string;
  readonly faultId?: string | undefined;
}

/** A smaller movement to the side counts as a tap or as scrolling. */
const DRAG_FROM_PX = 5;

interface Grip {
  readonly x: number;
  readonly value: number;
  isMoving: boolean;
}

/** Whole numbers between two limits. The field itself is the browser's, for keys and screen readers. */
export function RangeSlider(props: RangeSliderProps) {
  const { label, value, min, max, onChange, thing, ends, color } = props;
  const grip = useRef<Grip>(undefined);
  const set = (wanted: number) => {
    const next = Math.min(max, Math.max(min, Math.round(wanted)));
    if (next !== value) onChange(next);
  };
  /** The share of the whole way that lies between two places. */
  const shareOf = (distance: number, { currentTarget }: PointerEvent<HTMLElement>) => {
    const knob = currentTarget.querySelector<HTMLElement>('[data-knob]')!;
    return distance / (currentTarget.clientWidth - knob.offsetWidth);
  };
  const hold = (event: PointerEvent<HTMLElement>) => {
    if (event.button !== 0) return;
    event.currentTarget.setPointerCapture(event.pointerId);
    grip.current = { x: event.clientX, value, isMoving: false };
  };
  const move = (event: PointerEvent<HTMLElement>) => {
    const held = grip.current;
    if (!held) return;
    const distance = event.clientX - held.x;
    held.isMoving ||= Math.abs(distance) >= DRAG_FROM_PX;
    if (held.isMoving) set(held.value + shareOf(distance, event) * (max - min));
  };
  const release = (event: PointerEvent<HTMLElement>) => {
    const held = grip.current;
    grip.current = undefined;
    if (!held || held.isMoving) return;
    const knob = event.currentTarget.querySelector('[data-knob]')!.getBoundingClientRect();
    const distance = event.clientX - (knob.left + knob.right) / 2;
    // A tap beside the knob brings it there.
    if (Math.abs(distance) > knob.width / 2) set(value + shareOf(distance, event) * (max - min));
  };
  const at = Math.min(1, Math.max(0, (value - min) / (max - min)));
  return (
    <div className={css.slider} style={{ '--color': color } as CSSProperties}>
      <div
        className={css.rail}
        onPointerDown={hold}
        onPointerMove={move}
        onPointerUp={release}
        // The browser has taken the finger to scroll the page.
        onPointerCancel={() => {
          grip.current = undefined;
        }}
      >
        <input
          type="range"
          className={css.field}
          aria-label={label}
          aria-valuetext={props.valueText}
          aria-describedby={props.faultId}
          min={min}
          max={max}
          value={value}
          onChange={({ currentTarget }) => set(currentTarget.valueAsNumber)}
        />
        <div className={classes(surface.well, css.track)}>
          <i style={{ transform: `scaleX(${at * 0.9 + 0.05})` }} />
        </div>
        <div
          className={classes(surface.key, css.knob)}
          // No CSS variable here: the knob's content would inherit it and be restyled at each step.
          style={{ transform: `translateX(calc(${at} * (100cqw - 62 * var(--px))))` }}
          data-knob
        >
          <span className={surface.face}>
            <Picture name={thing} className={css.thing} />
          </span>
        </div>
      </div>
      <p className={css.ends} aria-hidden="true">
        <span>{ends[0]}</span>
        <span>{ends[1]}</span>
      </p>
    </div>
  );
}
