/*
 * Draws the notice for a contest under review, either as a popup or as a part of a page.
 * `showReportCheaters` opens the popup around `DuringReview`, which follows the state of the
 * contest and closes the popup when the review ends. Both uses share `ReportCheatersCard`, where
 * the presence of `onClose` makes the difference.
 */
import { useEffect, useEffectEvent } from 'react';
import type { Reader } from '../../container/ref.ts';
import type { TextKey } from '../../services/language/localization.ts';
import { Tag } from '../../ui/boards/Tag.tsx';
import { classes } from '../../ui/classes.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { showPopup } from '../../ui/layers/popups.tsx';
import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import type { Contest } from '../contest.ts';
import { useNewest } from '../data/useNewest.ts';
import css from './ReportCheatersCard.module.css';

/** Tells the players that their contest is checked, and asks them to report cheaters. */
export const showReportCheaters = (ref: Reader, contest: Contest): Promise<void> =>
  showPopup(ref, (popup) => <DuringReview contest={contest} onClose={() => popup.close()} />, {
    width: 380,
    ratio: 0.9074,
    align: 'bottom',
    figure: <Picture name="contest/inspector.svg" className={css.figure} />,
  });

/** Makes room for the result by itself. */
function DuringReview({ contest, onClose }: { readonly contest: Contest; readonly onClose: () => void }) {
  // The prop stays the contest that the popup was opened with, so the state is taken from
  // `useNewest`.
  const isOver = useNewest(contest).state !== 'review';
  // The popup passes a new arrow function whenever it renders. As an effect event it can be called
  // from the effect without being a dependency, so the effect runs only when `isOver` changes.
  const close = useEffectEvent(onClose);
  useEffect(() => {
    // This also runs after the first render, so a popup opened for a contest that has already left
    // review closes at once.
    if (isOver) close();
  }, [isOver]);
  return <ReportCheatersCard onClose={onClose} />;
}

/**
 * Each pair is a label and its picture. The label is also the React key, so no text may occur
 * twice.
 */
const CHEATS: readonly (readonly [TextKey, PictureName])[] = [
  ['contest.review.wallhacks', 'guardian/permission_screen/anticheat_one.webp'],
  ['contest.review.fakeResults', 'guardian/permission_screen/fake_result.webp'],
  ['contest.review.aimbots', 'guardian/permission_screen/anticheat_three.webp'],
];

/** With `onClose` it has a key that closes it, for popups. */
export function ReportCheatersCard({ onClose }: { readonly onClose?: () => void }) {
  const say = useText();
  // Without `onClose` the card takes the page style and leaves out the button.
  return (
    <section className={classes(css.card, !onClose && css.onPage)}>
      <h2 className={classes(text.title, css.title)}>
        {say('contest.review.title')} <Tag kind="red">{say('contest.banner.review')}</Tag>
      </h2>
      <p className={classes(text.bold, css.fair)}>{say('contest.review.fair')}</p>
      <p className={text.soft}>{say('contest.review.report')}</p>
      <div className={css.cheats}>
        {CHEATS.map(([name, picture]) => (
          <p key={name}>
            <Picture name={picture} />
            {say(name)}
          </p>
        ))}
        <Picture name="contest/lens.svg" className={css.lens} />
      </div>
      <p className={classes(text.small, text.soft)}>{say('contest.review.others')}</p>
      {onClose && (
        <OutlinedButton width="wide" onTap={onClose}>
          {say('gotIt')}
        </OutlinedButton>
      )}
    </section>
  );
}
