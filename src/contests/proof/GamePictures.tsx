/*
 * Shows a game's pictures in a carousel, with a strip below that holds either thumbnails or the
 * reason given for the game. The chosen place belongs to the parent: swipes, thumbnails and arrow
 * keys all report through `onChoose`, and the new place comes back as a prop. One counter of tries
 * is shared by the large and the small pictures, so a single retry renews both.
 */
import { useEffect, useRef, useState } from 'react';
import type { UserTelemetry } from '../../models/gameSession.ts';
import { prefersReducedMotion } from '../../services/phone/prefersReducedMotion.ts';
import { debounce } from '../../services/time/debounce.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { GlyphKey } from '../../ui/controls/GlyphKey.tsx';
import { Carousel } from '../../ui/lists/Carousel.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { formatDate } from '../../ui/text/formatDate.ts';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { CheatingDetectedBanner } from './CheatingDetectedBanner.tsx';
import css from './GamePictures.module.css';
import { GuardianImage } from './GuardianImage.tsx';
import { isResult, killsOn, pictureAddress } from './guardianImageUrl.ts';
import type { ProofGame } from './proofOf.ts';
import { ScreenshotThumbnail } from './ScreenshotThumbnail.tsx';
import { useNearThumbnails } from './useNearThumbnails.ts';

interface GamePicturesProps {
  readonly game: ProofGame;
  /** Whether the player was thrown out. */
  readonly isCheater: boolean;
  /** The place of the picture that is shown large. */
  readonly chosen: number;
  /**
   * Gets the place counted from zero, while the labels count from one.
   */
  readonly onChoose: (picture: number) => void;
}

/** During a quick swipe only the last picture counts as chosen. */
const SWIPED_AFTER_MS = 100;

/** What a player's phone has seen of a game: one picture large, all of them below. */
export function GamePictures({ game, isCheater, chosen, onChoose }: GamePicturesProps) {
  const say = useText();
  const { pictures } = game;
  // One tap tries all pictures again, since they mostly fail together.
  const [tries, setTries] = useState(0);
  // Only the pictures seen so far and the next one are drawn and fetched.
  const wanted = useRef(new Set<number>());
  // Filled during rendering and before the items are built, so the chosen picture is drawn in this
  // same pass. Choosing place 0 and later 5 leaves 0, 1, 5 and 6 in the set; the other items are
  // `false`. Nothing is removed, so a picture once seen stays mounted, and a place past the last
  // picture matches no item.
  wanted.current.add(chosen).add(chosen + 1);
  // A new `tries` changes the key of each large picture, which mounts it afresh: its failed state
  // is gone and the image is requested again. Pages other than the chosen one are inert, so their
  // buttons cannot be reached.
  return (
    <>
      <Carousel
        label={say.plain('contest.proof.screenshots')}
        className={css.carousel}
        endless={false}
        isQuick
        page={chosen}
        onPageChange={(picture) => debounce('transparencyCarousel', SWIPED_AFTER_MS, () => onChoose(picture))}
        items={pictures.map(
          (picture, place) =>
            wanted.current.has(place) && (
              // biome-ignore lint/suspicious/noArrayIndexKey: a picture is its place in the game.
              <div key={place} className={css.page} inert={place !== chosen}>
                <GuardianImage
                  key={tries}
                  address={pictureAddress(picture)}
                  label={say.plain('contest.proof.screenshot', place + 1)}
                  isChosen={place === chosen}
                  onRetry={() => setTries(tries + 1)}
                />
                {isCheater && <CheatingDetectedBanner />}
                {game.reason === undefined && <KillTimelineCaption picture={picture} game={game} />}
              </div>
            ),
        )}
      />
      {game.reason === undefined ? (
        <Thumbnails pictures={pictures} tries={tries} chosen={chosen} onChoose={onChoose} />
      ) : (
        <Reason reason={game.reason} />
      )}
    </>
  );
}

/** Which kill a picture proves, and when it was taken. */
function KillTimelineCaption({ picture, game }: { picture: UserTelemetry; game: ProofGame }) {
  const say = useText();
  const kill = killsOn(picture);
  // A count of 0 still gets a caption, as only undefined is left out. The list of results gets
  // none even if it carries a count.
  if (kill === undefined || isResult(picture)) return null;
  return (
    <p className={classes(surface.cut, css.caption)}>
      {say('contest.proof.kill', kill, game.shots)}
      <span className={text.soft}> | {formatDate(picture.t, 'hh:mm:ss a', say.plain)}</span>
    </p>
  );
}

/**
 * The sign goes into the sentence as an argument of `say`, not beside it. An empty reason would
 * still bring up this block, since `GamePictures` tests for undefined only.
 */
function Reason({ reason }: { reason: string }) {
  const say = useText();
  return (
    <div className={classes(css.strip, css.reason)}>
      <p>{say('contest.proof.reason', reason)}</p>
      <p className={text.red}>
        {say(
          'contest.proof.gameCancelled',
          <Picture key="sign" name="svgs/cancelled_warning.svg" className={css.sign} />,
        )}
      </p>
    </div>
  );
}

interface ThumbnailsProps {
  readonly pictures: readonly UserTelemetry[];
  readonly tries: number;
  readonly chosen: number;
  readonly onChoose: (picture: number) => void;
}

function Thumbnails({ pictures, tries, chosen, onChoose }: ThumbnailsProps) {
  const say = useText();
  const strip = useRef<HTMLOListElement>(null);
  // True until the effect below has run once, so the strip opens at the chosen thumbnail without
  // sliding there.
  const isFirst = useRef(true);
  // Of 5 pictures the last has place 4: at 3 the test is 4 < 5 and the key works, at 4 it is 5 < 5
  // and the key is off.
  const hasNext = chosen + 1 < pictures.length;
  // The thumbnails only carry their addresses, and this hook fetches them. It needs `tries`
  // because a retry replaces the image elements.
  useNearThumbnails(strip, tries);
  useEffect(() => {
    const behavior = isFirst.current || prefersReducedMotion() ? 'instant' : 'smooth';
    isFirst.current = false;
    const view = strip.current!;
    // The list items stand in the order of the pictures, so a place is also a child's index.
    // Anything that is put into the list besides them would shift it.
    const thumbnail = view.children[chosen] as HTMLElement | undefined;
    if (!thumbnail) return;
    // Centres the thumbnail: at offset 300 and 60 wide, in a view of 200, it gives 300 - (200 -
    // 60) / 2 = 230. Near the start the result is negative and the browser stops at 0. The offset
    // counts from the nearest positioned ancestor, so the strip has to be that ancestor.
    const left = thumbnail.offsetLeft - (view.clientWidth - thumbnail.offsetWidth) / 2;
    view.scrollTo({ left, behavior });
  }, [chosen]);
  // At either end the key loses its handler as well as its look, so the keys cannot choose a place
  // outside the pictures.
  return (
    <div className={css.strip}>
      <GlyphKey
        glyph="back"
        kind="plain"
        label={say.plain('contest.proof.previous')}
        className={chosen > 0 ? undefined : surface.off}
        onTap={chosen > 0 ? () => onChoose(chosen - 1) : undefined}
      />
      <ol ref={strip} className={css.thumbnails}>
        {pictures.map((picture, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a picture is its place in the game.
          <li key={place}>
            <ScreenshotThumbnail
              picture={picture}
              place={place}
              tries={tries}
              isChosen={place === chosen}
              onChoose={onChoose}
            />
          </li>
        ))}
      </ol>
      <GlyphKey
        glyph="forward"
        kind="plain"
        label={say.plain('contest.proof.next')}
        className={hasNext ? undefined : surface.off}
        onTap={hasNext ? () => onChoose(chosen + 1) : undefined}
      />
    </div>
  );
}
