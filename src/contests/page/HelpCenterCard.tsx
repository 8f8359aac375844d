/*
 * Shows a line of text chosen by the caller above a key that opens the community chat.
 */
import { useContainer } from '../../container/react.ts';
import type { TextKey } from '../../services/language/localization.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { openCommunityChatLink } from '../../ui/controls/openLinks.ts';
import { useText } from '../../ui/text/useText.tsx';
import css from './HelpCenterCard.module.css';

/**
 * The caller passes the key of a text and not the text itself, so the card looks up the words in
 * the player's language when it renders.
 */
interface HelpCenterCardProps {
  /** What they can help with. */
  readonly offer: TextKey;
}

/** Leads to other players, who know more. */
export function HelpCenterCard({ offer }: HelpCenterCardProps) {
  const container = useContainer();
  const say = useText();
  return (
    <div className={css.help}>
      <p>{say(offer)}</p>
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
