import { useNavigation } from '../../navigation/navigation.ts';
import { useText } from '../text/useText.tsx';
import { GlyphKey } from './GlyphKey.tsx';

/** Closes the page, or goes home from one that nothing lies under. */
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
