/*
 * Draws the board that `ReferralEntry` shows in place of its link and field once the friend's code
 * is valid, with the name taken from the shared referral state and the amount from
 * `useReferralReward`.
 */
import { useProvider } from '../../container/react.ts';
import { referredUserStateProvider } from '../../referral/referredUser.ts';
import { useReferralReward } from '../../referral/useReferralReward.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import css from './ReferralInviteBanner.module.css';

/** Names the friend who has sent this player, and what there is to collect. */
export function ReferralInviteBanner() {
  const say = useText();
  const friend = useProvider(referredUserStateProvider, ({ referredUser }) => referredUser);
  // One element serves both sentences below, so the two amounts cannot differ.
  const reward = <b className={text.green}>₹{formatAmount(useReferralReward())}</b>;
  return (
    <Board kind="lift" roomy className={css.banner}>
      <p>{say('signIn.referredBy', <b className={text.amber}>{friend}</b>)}</p>
      <p>{say('signIn.getBonus', reward)}</p>
      <p className={css.collect}>{say('signIn.collect', reward)}</p>
    </Board>
  );
}
