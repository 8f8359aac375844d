import { useNotifier, useProvider } from '../../container/react.ts';
import { useSwitch } from '../../services/config/config.ts';
import { useServerTime } from '../../services/time/clock.ts';
import { Row } from '../../ui/boards/Row.tsx';
import { Tag } from '../../ui/boards/Tag.tsx';
import { classes } from '../../ui/classes.ts';
import { GlyphKey } from '../../ui/controls/GlyphKey.tsx';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { UserAvatar } from '../../ui/pictures/UserAvatar.tsx';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { fromRupees } from '../../value/paise.ts';
import { remindersProvider } from '../data/reminders.ts';
import type { UserReferralV2 } from '../referrals.ts';
import { reminderOf } from '../rules/reminderOf.ts';
import css from './FriendRow.module.css';

const ONE_RUPEE = fromRupees(1);
const HOURS_OF_A_DAY = 24;

export function FriendRow({ friend, place }: { friend: UserReferralV2; place: number }) {
  const { user, rmgRupeesEarned: earned } = friend;
  const canRemind = useSwitch('enable_referral_nudge');
  return (
    <Row
      ruled={place > 0}
      className={classes(css.row, place % 2 === 1 && css.second)}
      picture={<UserAvatar userId={user.id} />}
      title={user.username}
      text={
        <span className={css.worth}>
          <Picture name="svgs/bonus.svg" className={css.coin} grey={earned < ONE_RUPEE} />
          <Money amount={earned} className={earned < ONE_RUPEE ? undefined : text.green} />
        </span>
      }
      end={canRemind && <Reminder friend={friend} />}
    />
  );
}

/** Reminds the friend of their next step, once a day. */
function Reminder({ friend }: { friend: UserReferralV2 }) {
  const say = useText();
  const reminders = useNotifier(remindersProvider);
  const { id, username } = friend.user;
  const state = useProvider(remindersProvider, (all) => all[id]);
  const place = useServerTime((now) => reminderOf(friend, now));
  if (state === 'over') return <TimeLeft hours={HOURS_OF_A_DAY} />;
  if (place.kind === 'hours' && !state) return <TimeLeft hours={place.hours} />;
  if (place.kind === 'none') return null;
  return (
    <span className={css.reminder}>
      <GlyphKey
        glyph="bell"
        kind="act"
        label={say.plain('referralScreen.remind', username ?? '')}
        button="nudgeReferredUser"
        busy={state !== undefined}
        onTap={state === 'refused' ? undefined : () => reminders.remind(friend)}
        className={state === 'refused' ? css.refused! : undefined}
      />
      {state === 'notified' && (
        <span className={css.notified} role="status">
          <Tag kind="green">{say('referralScreen.notified')}</Tag>
        </span>
      )}
    </span>
  );
}

function TimeLeft({ hours }: { hours: number }) {
  const say = useText();
  return (
    <TrackedTapArea hasText button="nudgeNotifiedReferredUser" className={css.left} onTap={() => {}}>
      <Picture name="things/clock.svg" grey className={css.clock} />
      <span className={classes(css.hours)}>{say('referralScreen.refreshesIn', hours)}</span>
    </TrackedTapArea>
  );
}
