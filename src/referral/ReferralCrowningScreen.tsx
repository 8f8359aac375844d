/*
 * Shows the referral reward on a full page and leads on to the home screen. The amount comes from
 * useReferralReward, the wording from the app's texts, into which the coin and the amount are set
 * as one item. Both ways out, the button and the back key, run the same function, which first
 * empties the referred user in the container and then navigates.
 */
import { useContainer } from '../container/react.ts';
import { useBackKey, useNavigation } from '../navigation/navigation.ts';
import { classes } from '../ui/classes.ts';
import { OutlinedButton } from '../ui/controls/OutlinedButton.tsx';
import { Picture } from '../ui/pictures/Picture.tsx';
import { formatCompactAmount } from '../ui/text/formatAmount.ts';
import { MarkupText } from '../ui/text/MarkupText.tsx';
import { Money } from '../ui/text/Money.tsx';
import text from '../ui/text/text.module.css';
import { useText } from '../ui/text/useText.tsx';
import css from './ReferralCrowningScreen.module.css';
import { ReferredUser, referredUserStateProvider } from './referredUser.ts';
import { useReferralReward } from './useReferralReward.ts';

/** Tells a player whom a friend has sent what they have got for it. */
export default function ReferralCrowningScreen() {
  const say = useText();
  const container = useContainer();
  const navigation = useNavigation();
  const reward = useReferralReward();
  // The order matters: the state is emptied before the navigation, so that home is entered without
  // the code. ReferredUser() replaces the whole value, not just one field of it.
  const goOn = () => {
    // Told once. With the code still there the app would lead back here.
    container.notifier(referredUserStateProvider).state = ReferredUser();
    navigation.go('home');
  };
  // Leaving by the back key has to empty the state as well, so it shares the button's function.
  useBackKey(goOn);
  return (
    <main className={css.page}>
      <Picture name="svgs/rays.svg" className={css.rays} />
      <div className={css.reward}>
        <p className={text.title}>
          <MarkupText
            text={['referralScreen.yourReward']}
            itemAlign="middle"
            items={[
              <span key="reward" className={css.row}>
                <Picture name="svgs/bonus.svg" className={css.coin} />
                <Money amount={reward} format={formatCompactAmount} size="big" className={text.green} />
              </span>,
            ]}
          />
        </p>
        <h1 className={classes(text.mega, text.inked)}>
          <MarkupText text={['referralScreen.rewardIsHere']} highlight={text.amber} />
        </h1>
      </div>
      <Picture name="people/cheer.svg" className={css.player} />
      <div className={css.foot}>
        <p className={text.head}>
          <MarkupText text={['referralScreen.letsGo']} highlight={text.amber} />
        </p>
        <OutlinedButton width="wide" className={css.next} onTap={goOn}>
          {say('cntinue')}
        </OutlinedButton>
      </div>
    </main>
  );
}
