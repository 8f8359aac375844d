/*
 * Turns the links of a tournament into keys that open its players' chats. The section reads each
 * link into a group first, and each tile works from that group alone, so a tap opens the group's
 * own `url` and not the raw link.
 */
import { useContainer } from '../../container/react.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { openChat } from '../openChat.ts';
import { type GroupLink, readGroupLink } from '../rules/groupLink.ts';
import css from './GroupChatLinksSection.module.css';

/** The chats of a tournament's players. A link that leads to no group is not shown. */
export function GroupChatLinksSection({ links }: { readonly links: readonly string[] }) {
  const say = useText();
  // A link that cannot be read becomes an empty list, which `flatMap` drops. Three links with one
  // unreadable give two tiles.
  const groups = links.flatMap((link) => readGroupLink(link) ?? []);
  // Without this the heading would stand over nothing.
  if (groups.length === 0) return null;
  return (
    <section className={css.chats}>
      <h2 className={text.head}>{say('custom.joinChat')}</h2>
      <div>
        {groups.map((group) => (
          <GroupLinkTile key={group.url} group={group} />
        ))}
      </div>
    </section>
  );
}

function GroupLinkTile({ group: { url, platform, picture } }: { readonly group: GroupLink }) {
  const container = useContainer();
  return (
    <OutlinedButton
      kind="plain"
      width="text"
      button="joinCustomContestChatGroupLink"
      properties={{ app: platform }}
      onTap={() => openChat(container, url)}
    >
      <span className={css.tile}>
        {picture ? <Picture name={picture} className={css.sign} /> : <Glyph name="share" />}
        {platform}
      </span>
    </OutlinedButton>
  );
}
