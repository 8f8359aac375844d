import { useNavigation } from '../../navigation/navigation.ts';
import { useText } from '../text/useText.tsx';
import { GlyphKey } from './GlyphKey.tsx';

/** Closes the page, or goes home when there is none below it. */
export function AppBackButton({ onTap }: { onTap?: () => void }) {
  const say = useText();
  const navigation = useNavigation();
  return (
    <GlyphKey
      glyph="back"
      label={say.plain('kit.back')}
      button="back"
      onTap={onTap ?? (() => navigation.popOrGoHome())}
    />
  );
}
