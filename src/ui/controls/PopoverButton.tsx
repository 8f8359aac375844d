import type { ReactNode } from 'react';
import { useContainer } from '../../container/react.ts';
import type { Ref } from '../../container/ref.ts';
import type { Layer } from '../../navigation/layers.ts';
import surface from '../boards/surfaces.module.css';
import { classes } from '../classes.ts';
import { showPopoverCard } from '../layers/showPopoverCard.tsx';
import type { GlyphName } from '../pictures/Glyph.tsx';
import { CloseButton } from './CloseButton.tsx';
import { GlyphKey } from './GlyphKey.tsx';
import css from './PopoverButton.module.css';

type Content = (popover: Layer<void>) => ReactNode;

/** A small board with a cross at its corner, over a dimmed screen. */
export const showPopover = (ref: Pick<Ref, 'read'>, content: Content): Promise<void> =>
  showPopoverCard<void>(ref, (popover) => (
    <div className={classes(surface.board, surface.roomy, css.panel)}>
      {content(popover)}
      <CloseButton className={css.close} onTap={() => popover.close()} />
    </div>
  ));

interface PopoverButtonProps {
  readonly glyph: GlyphName;
  readonly label: string;
  readonly content: Content;
}

/** A sign that opens a popover. */
export function PopoverButton({ content, ...sign }: PopoverButtonProps) {
  const container = useContainer();
  return <GlyphKey {...sign} button="back" onTap={() => showPopover(container, content)} />;
}
