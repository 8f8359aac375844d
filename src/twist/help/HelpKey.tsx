/*
 * Draws the question mark key that opens the help panel, and passes its topic and sound on
 * unchanged.
 */
import { useNavigation } from '../../navigation/navigation.ts';
import { GlyphKey } from '../../ui/controls/GlyphKey.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { type HelpOptions, openHelp } from './openHelp.tsx';

/**
 * A function, because the signal is asked for at the tap and not while drawing.
 */
type HelpKeyProps = Pick<HelpOptions, 'topic' | 'sound'> & { readonly until?: () => AbortSignal };

export function HelpKey({ until, ...help }: HelpKeyProps) {
  const say = useText();
  const navigation = useNavigation();
  return (
    <GlyphKey
      glyph="question"
      label={say.plain('twist.help')}
      button="roundBarFtue"
      onTap={() => openHelp(navigation, { ...help, until: until?.() })}
    />
  );
}
