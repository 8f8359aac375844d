/*
 * Heads the referral page with what a friend is worth: the sum of the rewards, then a list with
 * the reward of each step. Both come from the one answer of referralBenefitsProvider, so the sum
 * and its parts agree. Until it arrives the steps stand there with their pictures and labels, and
 * skeletons hold the place of the amounts.
 */
import { useContainer, useProvider } from '../../container/react.ts';
import type { TextKey } from '../../services/language/localization.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { classes } from '../../ui/classes.ts';
import { ErrorRetryView } from '../../ui/lists/ErrorRetryView.tsx';
import { Skeleton } from '../../ui/motion/Skeleton.tsx';
import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { referralBenefitsProvider, sumOfSteps } from '../data/referralBenefits.ts';
import type { ReferralBenefits } from '../referrals.ts';
import css from './StepsOfFriends.module.css';

/**
 * Key of the reward, label and picture, in the order in which they are drawn. The first entry
 * picks its amount out of the benefits, so the type checker catches a reward that is renamed
 * there.
 */
const STEPS: readonly (readonly [keyof ReferralBenefits, TextKey, PictureName])[] = [
  ['signUpReward', 'referralScreen.signUp', 'friends/signs_up.svg'],
  ['firstTournamentPlayedReward', 'referralScreen.joinFirstTournament', 'friends/plays.svg'],
  ['firstDepositReward', 'referralScreen.firstDeposit', 'friends/adds_cash.svg'],
];

/** A friend climbs three steps and brings money on each. */
export function StepsOfFriends() {
  const say = useText();
  const container = useContainer();
  // An error replaces the steps only when no benefits are known. After a failed reload the former
  // amounts stay on the page, and the retry button is not shown.
  const { data, status } = useProvider(referralBenefitsProvider);
  // Undefined until the benefits are there, and the line with the sum is then left out. The check
  // below asks for undefined and not for a falsy value, so a sum of 0 would still be shown.
  const total = data && sumOfSteps(data);
  return (
    <header className={css.top}>
      <div className={css.words}>
        <h1 className={classes(text.title, text.inked)}>{say('referralScreen.inviteFriend')}</h1>
        <p className={text.edged}>{say('referralScreen.youGet')}</p>
        {total !== undefined && (
          <p className={classes(css.total, text.stroked)}>
            {say(
              'referralScreen.perFriend',
              <Money amount={total} size="prize" className={classes(text.green, text.inked)} />,
            )}
          </p>
        )}
      </div>
      {!data && status === 'error' ? (
        <Board>
          <ErrorRetryView
            message={say('kit.failed')}
            onRetry={() => container.invalidate(referralBenefitsProvider)}
          />
        </Board>
      ) : (
        <ol className={css.steps} aria-busy={!data}>
          {STEPS.map(([reward, label, picture]) => (
            <li key={reward} className={css.step}>
              <Picture name={picture} className={css.climber} />
              <Board kind="lift" className={css.board}>
                {data ? (
                  <Money amount={data[reward]} className={text.green} />
                ) : (
                  <Skeleton className={css.unknown} />
                )}
                <span>{say(label)}</span>
              </Board>
            </li>
          ))}
        </ol>
      )}
    </header>
  );
}
