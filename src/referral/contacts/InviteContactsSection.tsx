/*
 * Chooses what to show for the state of the contacts provider: a loader, the contacts, a retry
 * view or the request for permission. Once there are contacts, a search field filters them by name
 * before they go to the grouped list. Both the permission button and the retry button call allow()
 * on the same notifier.
 */
import { useMemo, useRef, useState } from 'react';
import { useNotifier, useProvider } from '../../container/react.ts';
import { AppTextFormField } from '../../ui/controls/AppTextFormField.tsx';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { ErrorRetryView } from '../../ui/lists/ErrorRetryView.tsx';
import { LogoLoader } from '../../ui/motion/LogoLoader.tsx';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { userContactsProvider } from '../data/userContacts.ts';
import { type ContactGroups, filterContactsByName } from '../rules/contactGroups.ts';
import { ContactsPermissionPrompt } from './ContactsPermissionPrompt.tsx';
import { GroupedContactList } from './GroupedContactList.tsx';
import css from './InviteContactsSection.module.css';

/** The phone's contacts who have no account yet. Each can be sent the message. It stands in a scrolling sheet. */
export function InviteContactsSection({ message }: { message: string }) {
  const { status, data } = useProvider(userContactsProvider);
  const contacts = useNotifier(userContactsProvider);
  // While loading, undefined data does not count as reading and falls through to the permission
  // prompt. The loader appears only for data that is empty but not undefined, such as null.
  const isReading = status === 'loading' && data !== undefined;
  if (isReading && !data) {
    return (
      <div className={css.wait}>
        <LogoLoader />
      </div>
    );
  }
  // Checked before the error, so contacts that are at hand stay visible whatever the status. A map
  // without groups is truthy too and is handled in FoundContacts.
  if (data) return <FoundContacts groups={data} message={message} />;
  if (status === 'error') return <ErrorRetryView onRetry={() => contacts.allow()} />;
  return <ContactsPermissionPrompt onAllow={() => contacts.allow()} />;
}

function FoundContacts({ groups, message }: { groups: ContactGroups; message: string }) {
  const say = useText();
  const [typed, setTyped] = useState('');
  // The cross shows everybody, while the text stays to be typed over.
  const [showsAll, setShowsAll] = useState(false);
  const field = useRef<HTMLInputElement>(null);
  // An empty search text stands for no filter here, which is how showsAll overrides what is typed.
  const shown = useMemo(() => filterContactsByName(groups, showsAll ? '' : typed), [groups, showsAll, typed]);
  // Nobody left to invite is told apart from a search without a match, which is answered below the
  // field. This return has to stay after the hooks, whose order must not change between draws.
  if (groups.size === 0) return <p className={css.nobody}>{say('contacts.nobodyLeft')}</p>;
  const showAll = () => {
    setShowsAll(true);
    // With the field focused and its text selected, the next key replaces the old search.
    field.current?.focus();
    field.current?.select();
  };
  return (
    <>
      <AppTextFormField
        ref={field}
        className={css.search!}
        keyboard="search"
        hint={say.plain('contacts.search')}
        value={typed}
        onChange={(text) => {
          // Typing ends showing everybody. After "an" and a tap on the cross, adding an "i"
          // filters by "ani"; without this line the list would stay unfiltered.
          setShowsAll(false);
          setTyped(text);
        }}
        prefix={<Glyph name="search" className={css.glass!} />}
        suffix={
          <TrackedTapArea label={say.plain('contacts.showAll')} className={css.clear} onTap={showAll}>
            <Glyph name="close" />
          </TrackedTapArea>
        }
      />
      {shown.size > 0 ? (
        <GroupedContactList groups={shown} message={message} />
      ) : (
        <p className={css.nobody}>{say('contacts.nobodyFound')}</p>
      )}
    </>
  );
}
