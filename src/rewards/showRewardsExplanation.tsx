/*
 * Opens a popup that explains the two kinds of reward a player can get. It shows fixed texts and
 * pictures and reads nothing from the calendar, so it can be shown before any rewards have loaded.
 * The promise carries no value, and callers learn only that the popup is done.
 */
import type { Reader } from '../container/ref.ts';
import { Row } from '../ui/boards/Row.tsx';
import surface from '../ui/boards/surfaces.module.css';
import { Tag } from '../ui/boards/Tag.tsx';
import { classes } from '../ui/classes.ts';
import { CloseButton } from '../ui/controls/CloseButton.tsx';
import { OutlinedButton } from '../ui/controls/OutlinedButton.tsx';
import { showPopup } from '../ui/layers/popups.tsx';
import { Picture } from '../ui/pictures/Picture.tsx';
import text from '../ui/text/text.module.css';
import { useText } from '../ui/text/useText.tsx';
import css from './showRewardsExplanation.module.css';

/** What there is to get each day, and what it is good for. */
export const showRewardsExplanation = (ref: Reader): Promise<void> =>
  showPopup<void>(ref, (popup) => <Explanation onClose={() => popup.close()} />, {
    ratio: 372 / 440,
    figure: <Picture name="rewards/month.svg" className={css.pot} />,
  });

/**
 * The close button and the button at the bottom do the same thing, as there is no choice to
 * report. The two rows match the split made by `isBonusCash`: a reward whose `walletType` is
 * `bonus` is bonus cash, and any other is deposit bonus.
 */
function Explanation({ onClose }: { onClose: () => void }) {
  const say = useText();
  return (
    <div className={css.explanation}>
      <span className={css.new}>
        <Tag kind="amber">{say('dailyRewards.new')}</Tag>
      </span>
      <CloseButton button="closePopup" className={css.close} onTap={onClose} />
      <h2 className={text.title}>{say('dailyRewards.title')}</h2>
      <p>{say('dailyRewards.explained')}</p>
      <h3 className={classes(text.head, css.get)}>{say('dailyRewards.youGet')}</h3>
      <div className={classes(surface.cut, css.kinds)}>
        <Row
          picture={<Picture name="svgs/bonus.svg" className={css.sign} />}
          title={say('dailyRewards.bonusCash')}
          text={say('dailyRewards.bonusCashUse')}
        />
        <Row
          picture={<Picture name="rewards/percent.svg" className={css.sign} />}
          title={say('dailyRewards.depositBonusCash')}
          text={say('dailyRewards.depositBonusUse')}
        />
      </div>
      <OutlinedButton width="wide" onTap={onClose}>
        {say('dailyRewards.letsGo')}
      </OutlinedButton>
    </div>
  );
}
