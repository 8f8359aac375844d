/*
 * Runs the celebration as a chain of phases. In 'collecting' the timeline plays, and its end moves
 * the page to 'collected'. From there a timer either closes the page or, after a big milestone,
 * goes on to 'congratulating', which closes it in turn. The timers run only while the page is on
 * top.
 */
import { useState } from 'react';
import { useNavigation, useRoute, useWhileOnTop } from '../../navigation/navigation.ts';
import { GreenIconBadge } from '../../ui/boards/badges.tsx';
import { classes } from '../../ui/classes.ts';
import { ConfettiBurst } from '../../ui/motion/ConfettiBurst.tsx';
import { useTimeline } from '../../ui/motion/useTimeline.ts';
import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import { Place } from '../../ui/pictures/Place.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import type { DailyLoginRewardDesc } from '../dailyRewards.ts';
import { RewardWorth } from '../RewardWorth.tsx';
import { rewardPicture, rewardPictures } from '../rewardPicture.ts';
import { isBigMilestone } from '../rules/calendar.ts';
import { congratulationFor, congratulationPictures } from '../rules/congratulationFor.ts';
import { collectionTimeline } from './collectionTimeline.ts';
import css from './DailyRewardsCrowningScreen.module.css';

/**
 * Counted from the end of the timeline, whose last entries end at 2600 ms. An ordinary day thus
 * takes about 4.1 seconds, and a big milestone about 7.1.
 */
const SHOW_COLLECTED_MS = 1_500;
const CONGRATULATE_MS = 3_000;
/**
 * Used when the congratulation is all that is shown.
 */
const CONGRATULATE_ALONE_MS = 4_000;

export const firstPictures: readonly PictureName[] = [
  'places/crowning.webp',
  'rewards/surprise.svg',
  'svgs/confetti.svg',
  ...rewardPictures,
  ...congratulationPictures,
];

/** Celebrates a reward that is in the wallet, and closes by itself. */
export default function DailyRewardsCrowningScreen() {
  const { dailyReward, skipAnimation } = useRoute('dailyRewardsCrowning').extra;
  const isBig = isBigMilestone(dailyReward);
  // Skipping counts only for a big milestone. An ordinary day has no congratulation to skip to, so
  // it plays its collection whatever the route says.
  const isBrief = isBig && skipAnimation === true;
  const navigation = useNavigation();
  const [phase, setPhase] = useState<'collecting' | 'collected' | 'congratulating'>(
    isBrief ? 'congratulating' : 'collecting',
  );
  // What a notification has opened over it stays open, and this page goes once it is seen again.
  useWhileOnTop(() => {
    // No timer here: the end of the timeline, reported by Collection through onFinished, leads out
    // of this phase.
    if (phase === 'collecting') return;
    const congratulationMs = isBrief ? CONGRATULATE_ALONE_MS : CONGRATULATE_MS;
    const timer = setTimeout(
      () => {
        // Reached from 'congratulating' as well, where the first test fails and the page closes.
        if (phase === 'collected' && isBig) setPhase('congratulating');
        else navigation.popOrGoHome();
      },
      phase === 'collected' ? SHOW_COLLECTED_MS : congratulationMs,
    );
    // Stops the timer when the phase changes or the page is covered. The full time then starts
    // anew once it is on top again.
    return () => clearTimeout(timer);
  }, phase);

  return (
    <main className={css.page}>
      <Place name="places/crowning.webp" height={800} fade={70} className={css.place} />
      <div className={css.confetti}>
        <ConfettiBurst repeats />
      </div>
      {phase === 'congratulating' ? (
        <Congratulation day={dailyReward.day} />
      ) : (
        <Collection reward={dailyReward} onFinished={() => setPhase('collected')} />
      )}
    </main>
  );
}

/**
 * Stays mounted through 'collecting' and 'collected', so the finished timeline keeps its last
 * picture and does not play again.
 */
function Collection({ reward, onFinished }: { reward: DailyLoginRewardDesc; onFinished: () => void }) {
  const say = useText();
  const stage = useTimeline<HTMLDivElement>(collectionTimeline, { onFinished });
  return (
    <div ref={stage} className={css.collection} role="status">
      <h1 className={classes(text.title, text.inked, css.done)}>
        <GreenIconBadge />
        {say('dailyRewards.collected')}
      </h1>
      <Picture name={rewardPicture(reward, true)} className={css.lunch} />
      <RewardWorth reward={reward} size="prize" className={classes(text.green, text.inked, css.worth)} />
    </div>
  );
}

function Congratulation({ day }: { day: number }) {
  const say = useText();
  // The same picture stands on both sides, and the second is mirrored to face the first. One with
  // digits is left as it is, since they would read backwards.
  const { picture, line, hasDigits } = congratulationFor(day);
  return (
    <div className={css.congratulation} role="status">
      <div className={css.cheers}>
        <Picture name={picture} className={css.cheer} />
        <Picture name={picture} className={classes(css.cheer, !hasDigits && css.mirrored)} />
      </div>
      <h1 className={classes(text.mega, text.inked, css.title)}>{say('dailyRewards.congratulations')}</h1>
      <Picture name="rewards/surprise.svg" className={css.surprise} />
      <p className={classes(text.head, text.inked, css.line)}>{say(line)}</p>
    </div>
  );
}
