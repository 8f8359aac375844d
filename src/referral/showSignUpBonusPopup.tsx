import { useProvider } from '../container/react.ts';
import type { Reader } from '../container/ref.ts';
import { classes } from '../ui/classes.ts';
import { OutlinedButton } from '../ui/controls/OutlinedButton.tsx';
import { showPopup } from '../ui/layers/popups.tsx';
import { ConfettiBurst } from '../ui/motion/ConfettiBurst.tsx';
import { Picture, type PictureName } from '../ui/pictures/Picture.tsx';
import { formatWholeAmount } from '../ui/text/formatAmount.ts';
import text from '../ui/text/text.module.css';
import { useText } from '../ui/text/useText.tsx';
import { currentUserStateNotifierProvider } from '../user/currentUser.ts';
import { NO_MONEY } from '../value/paise.ts';
import { walletStateNotifierProvider } from '../wallet/balance/walletState.ts';
import css from './showSignUpBonusPopup.module.css';

export const firstPictures: readonly PictureName[] = [
  'friends/bonus.svg',
  'things/points.svg',
  'svgs/bonus.svg',
];

/** Only for who was given something for signing up, and still has bonus money to play with. */
export async function isSignUpBonusDue(ref: Reader): Promise<boolean> {
  const given = ref.read(currentUserStateNotifierProvider)?.signUpBonusV2 ?? NO_MONEY;
  return given > NO_MONEY && (await ref.settled(walletStateNotifierProvider)).walletData.bonus > NO_MONEY;
}

/** Tells a new player what signing up has brought. */
export const showSignUpBonusPopup = (ref: Reader): Promise<void> =>
  showPopup<void>(ref, (popup) => <Bonus onClose={() => popup.close()} />, {
    ratio: 372 / 300,
    figure: (
      <>
        <div className={css.confetti}>
          <ConfettiBurst />
        </div>
        <Picture name="friends/bonus.svg" className={css.buddies} />
      </>
    ),
  });

function Bonus({ onClose }: { onClose: () => void }) {
  const say = useText();
  const given = useProvider(currentUserStateNotifierProvider, (user) => user?.signUpBonusV2 ?? NO_MONEY);
  return (
    <div className={css.bonus}>
      <h2 className={classes(text.title, css.title)}>
        <Picture name="things/points.svg" className={css.star} />
        {say('signUpBonusPopUp.enjoyBonus')}
        <Picture name="things/points.svg" className={css.star} />
      </h2>
      <p className={classes(text.green, css.sum)}>
        <Picture name="svgs/bonus.svg" className={css.coin} />
        {formatWholeAmount(given)}
      </p>
      <p className={css.turn}>
        {say('signUpBonusPopUp.turnBonus', <Picture name="svgs/bonus.svg" className={css.small} />)}
      </p>
      <OutlinedButton width="wide" button="singUpBonusLetsGoCTA" onTap={onClose}>
        {say('ready')}
      </OutlinedButton>
    </div>
  );
}
