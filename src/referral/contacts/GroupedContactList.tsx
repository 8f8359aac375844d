/*
 * Draws grouped contacts as one long virtual list with a button to invite each of them. The groups
 * are flattened into lines, either a title or a contact, because the virtualizer takes a single
 * flat array. The message is passed down unchanged to each row, which hands it to inviteContact
 * together with its contact.
 */
import { useMemo, useRef } from 'react';
import { Virtualizer } from 'virtua';
import { useContainer } from '../../container/react.ts';
import { Row } from '../../ui/boards/Row.tsx';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { useScrollPlace } from '../../ui/lists/useScrollPlace.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { inviteContact } from '../data/inviteContact.ts';
import type { Contact, ContactGroups } from '../rules/contactGroups.ts';
import css from './GroupedContactList.module.css';

interface GroupedContactListProps {
  readonly groups: ContactGroups;
  readonly message: string;
}

/**
 * The two kinds are told apart by whether "title" is present, so a contact line must not get a
 * field of that name.
 */
type Line = { readonly title: string } | { readonly contact: Contact; readonly isFirst: boolean };

/** A letter, and the contacts whose names begin with it. Only what is near is drawn. */
export function GroupedContactList({ groups, message }: GroupedContactListProps) {
  // This element is drawn even while there is no scroller, since useScrollPlace works from it; the
  // list itself waits until scroll is set.
  const place = useRef<HTMLDivElement>(null);
  const [scroll, startMargin] = useScrollPlace(place);
  // A group "A" with Amma and Arun becomes three lines: the title, Amma with isFirst true, Arun
  // with isFirst false. The memo keeps the array the same until the groups change.
  const lines = useMemo(
    () =>
      [...groups].flatMap(([title, contacts]): Line[] => [
        { title },
        ...contacts.map((contact, index) => ({ contact, isFirst: index === 0 })),
      ]),
    [groups],
  );
  return (
    <div ref={place}>
      {scroll && (
        <Virtualizer scrollRef={{ current: scroll }} startMargin={startMargin} data={lines}>
          {(line) =>
            'title' in line ? (
              <h4 key={line.title} className={css.title}>
                <b className={text.head}>{line.title}</b>
              </h4>
            ) : (
              <ContactInviteRow
                key={`${line.contact.name} ${line.contact.phoneNumber}`}
                contact={line.contact}
                isFirst={line.isFirst}
                message={message}
              />
            )
          }
        </Virtualizer>
      )}
    </div>
  );
}

interface ContactInviteRowProps {
  readonly contact: Contact;
  /**
   * The first row of a group has no rule, as the title stands right above it.
   */
  readonly isFirst: boolean;
  readonly message: string;
}

function ContactInviteRow({ contact, isFirst, message }: ContactInviteRowProps) {
  const say = useText();
  const container = useContainer();
  // The name may be empty; the button's label then uses the phone number instead.
  const { name, phoneNumber } = contact;
  return (
    <Row
      className={css.row!}
      ruled={!isFirst}
      picture={<Picture name="friends/contact.svg" className={css.picture} />}
      title={name}
      text={phoneNumber}
      end={
        <OutlinedButton
          width="text"
          className={css.key!}
          label={say.plain('contacts.invite', name || phoneNumber)}
          button="inviteContact"
          onTap={() => inviteContact(container, contact, message)}
        >
          {say('invite')}
        </OutlinedButton>
      }
    />
  );
}
