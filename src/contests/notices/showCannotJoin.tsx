/*
 * Shows a popup that says why a contest can no longer be joined and offers a way to others. The
 * reason from `whyNotJoin` picks a row of a table with the sign, its title, the figure and the
 * words. The reason at opening is what gets tracked, while the look follows the newest state of
 * the contest for as long as the popup is open.
 */
import { type CSSProperties, useEffect } from 'react';
import { useContainer } from '../../container/react.ts';
import type { Reader } from '../../container/ref.ts';
import { useNavigation } from '../../navigation/navigation.ts';
import { trackEvent } from '../../services/analytics/analytics.ts';
import type { TextKey } from '../../services/language/localization.ts';
import { Tag } from '../../ui/boards/Tag.tsx';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { openLayer } from '../../ui/layers/openLayer.tsx';
import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import type { Contest } from '../contest.ts';
import { useNewest } from '../data/useNewest.ts';
import { type NotJoinReason, whyNotJoin } from '../rules/mayJoin.ts';
import css from './showCannotJoin.module.css';

interface Look {
  readonly sign: PictureName;
  /** What stands on the sign. */
  readonly title: TextKey;
  readonly figure: PictureName;
  readonly words: TextKey;
}

/**
 * The record type demands a row for each reason, so a new reason does not compile until it has a
 * look. Its pictures then join `firstPictures` by themselves.
 */
const LOOKS: Readonly<Record<NotJoinReason, Look>> = {
  completed: {
    sign: 'svgs/tournament_over.svg',
    title: 'contest.cannotJoin.isOver',
    figure: 'people/sad.svg',
    words: 'contest.cannotJoin.completed',
  },
  fullHouse: {
    sign: 'svgs/house_full.svg',
    title: 'contest.cannotJoin.isFull',
    figure: 'people/shrug.svg',
    words: 'contest.cannotJoin.fullHouse',
  },
  contestLive: {
    sign: 'svgs/late.svg',
    title: 'contest.cannotJoin.isLive',
    figure: 'people/run.svg',
    words: 'contest.cannotJoin.contestLive',
  },
};

/**
 * The background and two pictures for each of the three looks, 1 + 3 × 2 = 7. All looks are listed
 * because the reason can still change before and while the popup is open.
 */
export const firstPictures: readonly PictureName[] = [
  'images/cannot_join_bg.webp',
  ...Object.values(LOOKS).flatMap(({ sign, figure }) => [sign, figure]),
];

/** Tells the player that they can no longer join, and leads to other contests. Back leads to the contest's page. */
export const showCannotJoin = (ref: Reader, contest: Contest): Promise<void> =>
  openLayer<void>(ref, {
    kind: 'popup',
    className: css.place,
    content: () => <CannotJoin contest={contest} />,
  });

/** In letters. */
const longestWord = (words: string): number => Math.max(...words.split(' ').map(({ length }) => length));

function CannotJoin({ contest }: { readonly contest: Contest }) {
  const say = useText();
  const container = useContainer();
  const navigation = useNavigation();
  const { id } = contest;
  // The contest may have changed between the decision to show the popup and its drawing, so there
  // may be no reason left. The popup then speaks of a completed contest.
  const reason = whyNotJoin(contest) ?? 'completed';
  // Depends on the reason at opening and not on `reasonNow`. Otherwise a full contest that goes
  // live under the open popup would be tracked as shown a second time.
  useEffect(() => {
    trackEvent(container, 'cantJoinContestPopupShown', { cashBattleID: id, reason });
  }, [container, id, reason]);
  // Stays when a place gets free: the page below has its key to join where this has the one that leads to others.
  const reasonNow = whyNotJoin(useNewest(contest)) ?? reason;
  // Can change while the popup is open, for example from `fullHouse` to `contestLive`.
  const { sign, title, figure, words } = LOOKS[reasonNow];
  return (
    <div className={css.gate}>
      <Picture name="images/cannot_join_bg.webp" className={css.place} />
      <div className={css.sign}>
        <Picture name={sign} />
        <p className={text.inked} style={{ '--longest': longestWord(say.plain(title)) } as CSSProperties}>
          {say(title)}
        </p>
      </div>
      <Picture name={figure} className={css.figure} />
      <div className={css.words}>
        <h2 className={text.head}>{say(words, <Tag kind="live">{say('live')}</Tag>)}</h2>
        <p>{say('contest.cannotJoin.others')}</p>
        <OutlinedButton width="wide" button="goToTournament" onTap={() => navigation.go('home')}>
          {say('contest.cannotJoin.go')}
        </OutlinedButton>
      </div>
    </div>
  );
}
