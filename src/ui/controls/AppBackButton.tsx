import { useNavigation } from '../../navigation/navigation.ts';
import { GlyphKey } from './GlyphKey.tsx';

/** Closes the page, or goes home from one that nothing lies under. */
export function AppBackButton({ onTap }: { onTap?: () => void }) {
  const navigation = useNavigation();
  return (
    <GlyphKey glyph="back" label="Back" button="back" onTap={onTap ?? (() => navigation.popOrGoHome())} />
  );
}
