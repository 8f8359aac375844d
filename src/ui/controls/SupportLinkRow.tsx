/*
 * Draws a line with a link of translated words and an icon, whose tap opens the community chat.
 * `hasText` stands in place of a label, since the visible words name the control. The event is the
 * same one that `GetInTouchKey` sends.
 */
import { useContainer } from '../../container/react.ts';
import { Picture } from '../pictures/Picture.tsx';
import { useText } from '../text/useText.tsx';
import { openCommunityChatLink } from './openLinks.ts';
import css from './SupportLinkRow.module.css';
import { TrackedTapArea } from './TrackedTapArea.tsx';

/** Leads to the people who can help. */
export function SupportLinkRow() {
  const say = useText();
  const container = useContainer();
  return (
    <p className={css.row}>
      <TrackedTapArea hasText event="getInTouch" onTap={() => openCommunityChatLink(container)}>
        <span className={css.link}>
          <u>{say('kit.getInTouch')}</u>
          <Picture name="svgs/social_media/discord.svg" className={css.icon} />
        </span>
      </TrackedTapArea>
    </p>
  );
}
