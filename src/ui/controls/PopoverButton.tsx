/*
 * Makes a glyph key whose tap opens a popover. The content is taken out of the props and goes to
 * `showPopover` with the container, while the glyph and label go on to the key.
 */
import { useContainer } from '../../container/react.ts';
import { type PopoverContent, showPopover } from '../layers/showPopover.tsx';
import type { GlyphName } from '../pictures/Glyph.tsx';
import { GlyphKey } from './GlyphKey.tsx';

interface PopoverButtonProps {
  readonly glyph: GlyphName;
  readonly label: string;
  readonly content: PopoverContent;
}

/** A sign that opens a popover. */
export function PopoverButton({ content, ...sign }: PopoverButtonProps) {
  const container = useContainer();
  return <GlyphKey {...sign} button="back" onTap={() => showPopover(container, content)} />;
}
