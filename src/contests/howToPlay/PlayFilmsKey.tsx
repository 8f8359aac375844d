/*
 * Draws a play key that opens the film screen for a contest. The films are worked out at the tap
 * and travel as the extra of the route, where the screen reads them, so the screen never gets the
 * contest itself.
 */
import { useNavigation } from '../../navigation/navigation.ts';
import { GlyphKey } from '../../ui/controls/GlyphKey.tsx';
import { useText } from '../../ui/text/useText.tsx';
import type { Contest } from '../contest.ts';
import { filmsOf } from './filmsOf.ts';

interface PlayFilmsProps {
  readonly contest: Contest;
  /** Where the key stands, as it is reported. */
  readonly type: 'contest_detail' | 'supported_game_mode';
  /**
   * Falls back to an empty string when left out.
   */
  readonly className?: string;
}

/** Shows how the contest is played. */
export function PlayFilmsKey({ contest, type, className }: PlayFilmsProps) {
  const say = useText();
  const navigation = useNavigation();
  return (
    <GlyphKey
      glyph="play"
      kind="act"
      label={say.plain('play')}
      button="howToPlayInfo"
      properties={{ type }}
      className={className ?? ''}
      onTap={() => navigation.push('howToPlay', {}, filmsOf(contest))}
    />
  );
}
