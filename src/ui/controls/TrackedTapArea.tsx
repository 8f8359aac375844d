import type { CSSProperties, ReactNode, Ref } from 'react';
import { classes } from '../classes.ts';
import css from './TrackedTapArea.module.css';
import { type TapOptions, useTap } from './useTap.ts';

/** Every control has a name: the text it shows, or a label where it shows none. */
export type Named = { readonly hasText: true } | { readonly label: string };

type TapAreaProps = TapOptions &
  Named & {
    readonly children?: ReactNode;
    /** For a control that expands something: whether it is open. */
    readonly isOpen?: boolean;
    /** For one of several options: whether it is chosen. */
    readonly isPressed?: boolean;
    readonly className?: string | undefined;
    readonly style?: CSSProperties;
    readonly ref?: Ref<HTMLButtonElement>;
  };

/** Makes its children tappable: icons, rows, tiles. */
export function TrackedTapArea({ children, className, style, ref, ...props }: TapAreaProps) {
  const tap = useTap(props);
  return (
    <button
      type="button"
      ref={ref}
      style={style}
      className={classes(css.area, className)}
      aria-label={'label' in props ? props.label : undefined}
      aria-expanded={props.isOpen}
      aria-pressed={props.isPressed}
      aria-busy={props.busy || undefined}
      disabled={!props.onTap && !props.onPress}
      {...tap}
    >
      {children}
    </button>
  );
}
