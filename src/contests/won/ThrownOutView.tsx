/*
 * Shows the end of a contest to a player who was thrown out, in place of the result card. It is
 * told only whether they were banned, which decides the verdict tag; the rest is the same for a
 * ban and a disqualification. No rank, prize or reason appears here. The heading is the text that
 * the result card uses when nothing was won, and from here the player can get in touch or go to
 * the home screen.
 */
import { useNavigation } from '../../navigation/navigation.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { GetInTouchKey } from '../../ui/controls/GetInTouchKey.tsx';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { VerdictTag, WallOfShame } from '../fairPlay/DisqualifiedCard.tsx';
import css from './ThrownOutView.module.css';

/** The result of somebody who was banned or disqualified. */
export function ThrownOutView({ isBanned }: { readonly isBanned: boolean }) {
  const say = useText();
  const navigation = useNavigation();
  return (
    <main className={css.page}>
      <Picture name="svgs/rays.svg" className={css.rays} />
      <Picture name="referral/bgmi_cash_bg.webp" className={css.spilt} />
      <Board className={css.card}>
        <div className={css.wall}>
          <WallOfShame className={css.back} />
          <Picture name="people/sad.svg" className={css.figure} />
          <div className={css.tag}>
            <VerdictTag isBanned={isBanned} />
          </div>
        </div>
        <h1 className={text.mega}>{say('contest.betterLuckBuddy')}</h1>
        <GetInTouchKey width="wide" />
      </Board>
      <OutlinedButton width="wide" button="gotToHomeScreen" onTap={() => navigation.go('home')}>
        {say('contest.playMore')}
      </OutlinedButton>
    </main>
  );
}
