/*
 * Shows help cards in a carousel, with dots for the page and a key that plays one sound for the
 * whole set. The carousel reports its page to the panel's state, which moves the dots. The voice
 * key keeps its own state, so turning a page neither stops nor restarts the voice.
 */
import { useRef, useState } from 'react';
import { useOwnSounds } from '../../services/sound/sound.ts';
import type { SoundEvent } from '../../services/sound/soundFiles.ts';
import { GlyphKey } from '../../ui/controls/GlyphKey.tsx';
import { Carousel } from '../../ui/lists/Carousel.tsx';
import { PageDots } from '../../ui/lists/PageDots.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import css from './HelpPanel.module.css';
import type { HelpCardRow } from './helpTopics.ts';

interface HelpPanelProps {
  /**
   * Titles serve as React keys, so two cards of one panel must not share one.
   */
  readonly cards: readonly HelpCardRow[];
  readonly sound: SoundEvent;
}

/**
 * Used from two cards on. A single card gets undefined instead, and no dots.
 */
const ADVANCE_EVERY_MS = 4000;

/** Cards that explain something, and a voice that reads them aloud. */
export function HelpPanel({ cards, sound }: HelpPanelProps) {
  const say = useText();
  const [page, setPage] = useState(0);
  return (
    <div className={css.panel}>
      <VoiceKey sound={sound} />
      <Carousel
        label={say.plain('twist.help')}
        className={css.cards}
        advanceEveryMs={cards.length > 1 ? ADVANCE_EVERY_MS : undefined}
        onPageChange={setPage}
        items={cards.map((card) => <InfoCard key={card.title} {...card} />)}
      />
      {cards.length > 1 && <PageDots count={cards.length} index={page} />}
    </div>
  );
}

/**
 * Lines are React keys as well, so a card must not repeat one. The heart is handed to say with the
 * lines and the note, but not with the title.
 */
function InfoCard({ title, picture, lines, note }: HelpCardRow) {
  const say = useText();
  const heart = <Picture name="twist_tournaments/heart.svg" className={css.heart} />;
  return (
    <article className={css.card}>
      <h2 className={text.head}>{say(title)}</h2>
      <Picture name={picture} className={css.picture} />
      <ul>
        {lines.map((line) => (
          <li key={line}>{say(line, heart)}</li>
        ))}
      </ul>
      {note && <p>{say(note, heart)}</p>}
    </article>
  );
}

/** A tap speaks, the next one stops. When the voice has ended, or cannot be loaded, the key rests again. */
function VoiceKey({ sound }: { readonly sound: SoundEvent }) {
  const say = useText();
  const sounds = useOwnSounds();
  const [isSpeaking, setSpeaking] = useState(false);
  // Holds the controller of the latest start, even after that has been stopped or has ended.
  const speech = useRef<AbortController>(undefined);
  const toggle = () => {
    // Stands before the check, so that a tap that starts also ends what an earlier one left
    // behind. On the very first tap there is no controller yet.
    speech.current?.abort();
    setSpeaking(!isSpeaking);
    // Still the value of the render before the tap: true means that this tap was the one to stop.
    if (isSpeaking) return;
    const own = new AbortController();
    speech.current = own;
    // An earlier one that was still loading ends late.
    const onEnd = () => speech.current === own && setSpeaking(false);
    sounds.playWithMusicMuted(sound, { until: own.signal, onEnd });
  };
  return (
    <GlyphKey
      glyph={isSpeaking ? 'silence' : 'speaker'}
      kind="act"
      label={say.plain(isSpeaking ? 'twist.stopSpeaking' : 'twist.speak')}
      button="roundBarFtue"
      playsSound={false}
      className={css.voice}
      onTap={toggle}
    />
  );
}
