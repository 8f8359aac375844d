/*
 * Draws an explanation with a button below it and leaves the asking to its parent. It keeps no
 * state and does not learn the answer: a tap calls onAllow, and the parent decides what to show
 * next.
 */
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { useText } from '../../ui/text/useText.tsx';
import css from './ContactsPermissionPrompt.module.css';

/** Says what is asked for and what happens with it, before the phone asks. */
export function ContactsPermissionPrompt({ onAllow }: { onAllow: () => void }) {
  // The texts about access and privacy stand above the button, so both are on the screen before a
  // tap can start the request. Nothing is requested by drawing this component.
  const say = useText();
  return (
    <>
      <div className={classes(surface.cut, css.prompt)}>
        <p className={css.both}>
          <Picture name="svgs/white_logomark.svg" className={css.mark} />
          <span className={css.ways}>
            <Glyph name="arrow" />
            <Glyph name="arrow" className={css.back!} />
          </span>
          <Picture name="friends/contact.svg" className={css.contact} />
        </p>
        <p>{say('contacts.allowAccess')}</p>
        <p className={css.privacy}>{say('contacts.privacy')}</p>
      </div>
      <OutlinedButton width="wide" button="allowPermissionForContacts" className={css.allow!} onTap={onAllow}>
        {say('contacts.allow')}
      </OutlinedButton>
    </>
  );
}
