/*
 * Draws a key that opens the explanation of a contest, whose code is loaded only on a tap. Without
 * a contest the key gets no tap handler.
 */
import { useContainer } from '../../container/react.ts';
import { GlyphKey } from '../../ui/controls/GlyphKey.tsx';
import type { GlyphName } from '../../ui/pictures/Glyph.tsx';
import { useText } from '../../ui/text/useText.tsx';
import type { Contest } from '../contest.ts';

interface HowToPlayKeyProps {
  readonly contest: Contest | undefined;
  readonly glyph?: GlyphName;
}

/** Drawn before the contest has loaded, so that the keys beside it keep their places. */
export function HowToPlayKey({ contest, glyph = 'question' }: HowToPlayKeyProps) {
  const say = useText();
  const container = useContainer();
  // Takes the contest as a parameter, so that inside it is known to be defined.
  const open = async (shown: Contest) =>
    (await import('./showHowToPlay.tsx')).showHowToPlay(container, shown);
  return <GlyphKey glyph={glyph} label={say.plain('howtoPlay')} onTap={contest && (() => open(contest))} />;
}
