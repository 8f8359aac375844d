/*
 * Plays the films passed with the route one by one, each with a bar that fills, and leaves the
 * screen after the last. The screen holds the index of the film, and each film is mounted under
 * that index as its key, so its state and refs start afresh. Inside a film, a loop on animation
 * frames reads the video's time, moves the bar, notices a standstill and asks for the next film.
 * Touches on the two sides pause the film or move by one.
 */
import { type SyntheticEvent, useEffectEvent, useRef, useState } from 'react';
import { useNavigation, useRoute, useWhileOnTop } from '../../navigation/navigation.ts';
import { classes } from '../../ui/classes.ts';
import { GlyphKey } from '../../ui/controls/GlyphKey.tsx';
import { DragDown } from '../../ui/layers/DragDown.tsx';
import { ErrorRetryView } from '../../ui/lists/ErrorRetryView.tsx';
import { LogoLoader } from '../../ui/motion/LogoLoader.tsx';
import { useText } from '../../ui/text/useText.tsx';
import css from './HowToPlayScreen.module.css';

/** Shows one film after the other, and closes by itself. */
export default function HowToPlayScreen() {
  const say = useText();
  const navigation = useNavigation();
  // Each entry is an address with its length in seconds, and the films play in the order in which
  // the entries were added. With no entries only the close key is drawn.
  const films = Object.entries(useRoute('howToPlay').extra);
  const [shown, setShown] = useState(0);
  const close = () => navigation.popOrGoHome();
  // Going past the end closes the screen: with two films, a step on from index 1 gives 2, which is
  // no longer below the length.
  const goTo = (film: number) => (film < films.length ? setShown(Math.max(0, film)) : close());
  const film = films[shown];
  return (
    <DragDown className={css.screen ?? ''} onDown={close}>
      {film && (
        <Film
          key={shown}
          address={film[0]}
          seconds={film[1] ?? USUAL_SECONDS}
          place={shown}
          count={films.length}
          onGo={(step) => goTo(shown + step)}
        />
      )}
      <GlyphKey glyph="close" label={say.plain('kit.close')} className={css.close ?? ''} onTap={close} />
    </DragDown>
  );
}

/**
 * Used for a film whose entry has no length.
 */
const USUAL_SECONDS = 10;
/** A film that stands still for so long counts as failed. */
const STALLED_AFTER_MS = 8000;
/** A shorter touch is a tap. */
const HOLD_MS = 250;

interface FilmProps {
  readonly address: string;
  readonly seconds: number;
  readonly place: number;
  readonly count: number;
  readonly onGo: (step: 1 | -1) => void;
}

function Film({ address, seconds, place, count, onGo }: FilmProps) {
  const say = useText();
  const film = useRef<HTMLVideoElement>(null);
  const bar = useRef<HTMLElement>(null);
  // A failure takes the video out of the tree. A retry goes back to waiting, which mounts a new
  // video element that loads from the start.
  const [state, setState] = useState<'waiting' | 'running' | 'failed'>('waiting');
  const hasFailed = state === 'failed';
  // Kept in refs because the frame loop and the pointer handlers read them at once, and a change
  // needs no new render.
  const isHeld = useRef(false);
  const pressedAt = useRef(0);
  // Lets the loop call the newest onGo, though the screen passes a new function on each render,
  // without starting the loop again.
  const go = useEffectEvent(onGo);

  useWhileOnTop(
    () => {
      // There is no video element after a failure, so the ref below would be null.
      if (hasFailed) return undefined;
      const video = film.current!;
      // A refused or interrupted start is ignored here. A film that does not move is caught by the
      // check for a standstill below.
      video.play().catch(() => {});
      // The last time the film was seen to move, as its position and the moment on the clock.
      let last = { time: video.currentTime, at: performance.now() };
      let frame = 0;
      const look = () => {
        // The view may go before its effects do.
        if (!bar.current) return;
        const now = performance.now();
        const { currentTime } = video;
        // A held film counts as moving, so holding it for longer than 8 seconds is no failure. If
        // it is not held and stays at 3.2 s for more than 8000 ms, the loop sets the failure and
        // ends, because it asks for no further frame.
        if (currentTime !== last.time || isHeld.current) last = { time: currentTime, at: now };
        else if (now - last.at > STALLED_AFTER_MS) return setState('failed');
        // At 8.5 of 17 seconds the bar is half full. The limit of 1 keeps it inside its frame if
        // the film runs on a little.
        bar.current.style.transform = `scaleX(${Math.min(1, currentTime / seconds)})`;
        // The end of the video counts too, in case it is shorter than its stated length. Returning
        // before the next frame is requested makes this loop move on only once.
        if (currentTime >= seconds || video.ended) return go(1);
        frame = requestAnimationFrame(look);
      };
      look();
      // Stops the loop and the film together, so that neither runs on when the screen is covered
      // or the film changes.
      return () => {
        cancelAnimationFrame(frame);
        video.pause();
      };
    },
    hasFailed,
    seconds,
  );

  const hold = () => {
    isHeld.current = true;
    pressedAt.current = performance.now();
    film.current?.pause();
  };
  const release = (step?: 1 | -1) => {
    // One touch can end in several events, such as up and then leave. The first one clears the
    // hold and the others stop here, so a tap moves by one film and not by two.
    if (!isHeld.current) return;
    isHeld.current = false;
    // Leaving or cancelling passes no step, so even a short touch that slides off the side does
    // not change the film.
    if (step && performance.now() - pressedAt.current < HOLD_MS) onGo(step);
    else film.current?.play().catch(() => {});
  };
  // A click with a detail of 0 comes from the keyboard or an assistive tool and has no pointer
  // events before it. Clicks by pointer have a higher count and are left to the release, or they
  // would step twice.
  const side = (label: string, step: 1 | -1) => (
    <button
      type="button"
      aria-label={label}
      className={css.side}
      onPointerDown={hold}
      onPointerUp={() => release(step)}
      onPointerCancel={() => release()}
      onPointerLeave={() => release()}
      onClick={(event) => event.detail === 0 && onGo(step)}
    />
  );
  // Counts an error only if it comes from the video that the ref holds now.
  const fail = (event: SyntheticEvent) => event.currentTarget === film.current && setState('failed');

  return (
    <>
      {!hasFailed && (
        <video
          ref={film}
          src={address}
          muted
          playsInline
          preload="auto"
          className={css.film}
          aria-label={say.plain('howtoPlay')}
          onError={fail}
          onPlaying={() => setState('running')}
          onWaiting={() => setState('waiting')}
        />
      )}
      {state === 'waiting' && (
        <div className={css.waiting}>
          <LogoLoader />
        </div>
      )}
      {hasFailed ? (
        <div className={css.waiting}>
          <ErrorRetryView message={say('contest.filmFailed')} onRetry={() => setState('waiting')} />
        </div>
      ) : (
        <div className={css.sides}>
          {side(say.plain('contest.filmBack'), -1)}
          {side(say.plain('contest.filmOn'), 1)}
        </div>
      )}
      <div className={css.bars} aria-hidden="true">
        {Array.from({ length: count }, (_, bars) => (
          <span
            // biome-ignore lint/suspicious/noArrayIndexKey: a bar is its place.
            key={bars}
            className={classes(css.bar, bars < place && css.seen)}
          >
            <i ref={bars === place ? bar : undefined} />
          </span>
        ))}
      </div>
    </>
  );
}
