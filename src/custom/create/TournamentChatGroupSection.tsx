/*
 * Collects links to chat groups, in a board that the host can fold open. The typed text and its
 * fault live in typedLinkProvider, which the section and the editor both read: the editor writes
 * the text, and a fault makes the section open itself. Saving goes through the draft's notifier,
 * and the list below the editor shows the links the draft then holds. Tapping one of them opens
 * the group outside the app.
 */
import { useEffect, useRef, useState } from 'react';
import { useContainer, useNotifier, useProvider } from '../../container/react.ts';
import { openChat } from '../../contests/openChat.ts';
import { GROUP_PLATFORMS, readGroupLink } from '../../contests/rules/groupLink.ts';
import { analyticsServiceProvider } from '../../services/analytics/analytics.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { classes } from '../../ui/classes.ts';
import { AppTextFormField } from '../../ui/controls/AppTextFormField.tsx';
import { leaveField } from '../../ui/controls/leaveField.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { openLink } from '../../ui/controls/openLinks.ts';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { showMessage } from '../../ui/layers/messages.ts';
import { bringIntoView } from '../../ui/lists/bringIntoView.ts';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { customTournamentInfoNotifierProvider, typedLinkProvider } from '../data/draft.ts';
import { useDraft } from '../data/draftFields.ts';
import { MAX_LINKS } from '../rules/limits.ts';
import css from './TournamentChatGroupSection.module.css';

/** The apps that are offered. */
const CHATS = Object.entries(GROUP_PLATFORMS).flatMap(([name, platform]) =>
  'picture' in platform ? [{ name, ...platform }] : [],
);

/** Asks the organizer for the link of a chat group for the players. */
export function TournamentChatGroupSection() {
  const say = useText();
  const container = useContainer();
  // Folded at first. While folded, the editor and the links are not rendered, but the typed text
  // survives because it is kept in the provider.
  const [isOpen, setIsOpen] = useState(false);
  const board = useRef<HTMLElement>(null);
  // Only the fault is selected, as the section has no use for the text itself.
  const fault = useProvider(typedLinkProvider, (link) => link.fault);
  // Runs after the opened content has been rendered, so the board already has its full height when
  // it is scrolled to.
  useEffect(() => {
    if (isOpen) bringIntoView(board.current!);
  }, [isOpen]);
  // A fault has to be seen even if the board is folded. It scrolls here as well, because an open
  // board does not change isOpen and the effect above would not run. The host can still fold the
  // board afterwards; it opens again when the fault changes.
  useEffect(() => {
    if (!fault) return;
    setIsOpen(true);
    bringIntoView(board.current!);
  }, [fault]);
  return (
    <div className={css.place}>
      <Picture name="custom/crew.svg" className={css.crew} />
      <Board ref={board} className={css.chat}>
        <TrackedTapArea
          hasText
          isOpen={isOpen}
          onTap={() => setIsOpen(!isOpen)}
          className={classes(css.head, isOpen && css.open)}
        >
          <span className={text.head}>{say('custom.chat')}</span>
          <Glyph name="down" />
          <span className={classes(text.small, text.soft)}>{say('custom.chatNote')}</span>
        </TrackedTapArea>
        {isOpen && (
          <div className={css.inside}>
            <p className={text.bold}>
              {say(
                'custom.chatHow',
                ...CHATS.map(({ name, picture, app }) => (
                  <TrackedTapArea
                    key={name}
                    label={name}
                    className={css.app}
                    onTap={() => openChat(container, app)}
                  >
                    <Picture name={picture} className={css.sign} />
                  </TrackedTapArea>
                )),
              )}
            </p>
            <LinkEditor />
            <Links />
          </div>
        )}
      </Board>
    </div>
  );
}

/**
 * The field for a link and its button. The keyboard's done key and the button share one save.
 */
function LinkEditor() {
  const say = useText();
  const container = useContainer();
  const draft = useNotifier(customTournamentInfoNotifierProvider);
  const typed = useProvider(typedLinkProvider);
  const field = useNotifier(typedLinkProvider);
  const save = () => {
    // At the limit a new link is turned down with a message, and the typed text stays. Blank text
    // skips this check and goes on to saveLink, since it would add nothing to the list.
    if (typed.text.trim() && draft.state.groupLinks.length >= MAX_LINKS) {
      showMessage(container, say.plain('custom.maxLinks', MAX_LINKS));
      return;
    }
    // The field is left only if saveLink reports success. Otherwise the host stays in it and can
    // correct the link.
    if (draft.saveLink()) leaveField();
  };
  return (
    <div className={css.paste}>
      <AppTextFormField
        hint={say.plain('custom.pasteLink')}
        value={typed.text}
        keyboard="url"
        error={typed.fault && say(...typed.fault)}
        onDone={save}
        onChange={(next) => {
          // Replaces the whole state, which also drops the fault of the earlier text as soon as
          // the host types on.
          field.state = { text: next };
        }}
        className={css.field ?? ''}
      />
      <OutlinedButton width="text" onTap={save}>
        {say('custom.save')}
      </OutlinedButton>
    </div>
  );
}

/**
 * Each link is its own key, so the draft must not hold the same link twice.
 */
function Links() {
  const links = useDraft(({ groupLinks }) => groupLinks);
  if (links.length === 0) return <SavedGroupPlaceholder />;
  return links.map((link) => <GroupLinkChip key={link} link={link} />);
}

function SavedGroupPlaceholder() {
  const say = useText();
  return <p className={classes(css.link, css.none)}>{say('custom.noLinkYet')}</p>;
}

/** Opens a chat group. Links that are no invitations are not shown. */
function GroupLinkChip({ link }: { link: string }) {
  // The raw link is read again for each chip, and the platform, the address to open and the
  // shorter text to show all come from that result.
  const container = useContainer();
  const group = readGroupLink(link);
  if (!group) return null;
  // The tap is recorded with the platform's name before the link takes the player out of the app.
  const open = () => {
    container
      .read(analyticsServiceProvider)
      .trackButton('customContestGroupInviteLink', { app: group.platform });
    openLink(container, group.url, group.platform, 'externalApplication');
  };
  return (
    <TrackedTapArea hasText onTap={open} className={css.link}>
      {group.picture ? <Picture name={group.picture} className={css.sign} /> : <Glyph name="share" />}
      <span className={css.address}>{group.shown}</span>
    </TrackedTapArea>
  );
}
