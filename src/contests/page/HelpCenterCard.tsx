import { useContainer } from '../../container/react.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { openCommunityChatLink } from '../../ui/controls/openLinks.ts';
import { useText } from '../../ui/text/useText.tsx';
import css from './HelpCenterCard.module.css';

/** Leads to other players who know how results come about. */
export function HelpCenterCard() {
  const container = useContainer();
  const say = useText();
  return (
    <div className={css.help}>
      <p>{say('contest.understandHelpCenter')}</p>
      <OutlinedButton
        kind="plain"
        width="text"
        button="helpCenter"
        onTap={() => openCommunityChatLink(container)}
      >
        {say('contest.joinDiscord')}
      </OutlinedButton>
    </div>
  );
}
