/*
 * Draws the top row of home: the key that opens the menu and a greeting with the player's name. If
 * the route asks for the welcome animation, a second line with the logo is added and the greeting
 * gets the class `late`.
 */
import { useContainer, useProvider } from '../../container/react.ts';
import { activeContestTileNotifierProvider } from '../../contests/data/activeContests.ts';
import { useRoute } from '../../navigation/navigation.ts';
import { classes } from '../../ui/classes.ts';
import { GlyphKey } from '../../ui/controls/GlyphKey.tsx';
import { WhiteLogo } from '../../ui/pictures/WhiteLogo.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { showMenu } from '../menu/showMenu.tsx';
import css from './WelcomeHeader.module.css';

/** A short greeting is larger. */
const sizeOf = (greeting: string) => `calc(${Math.min(30, 340 / greeting.length)} * var(--px))`;

export function WelcomeHeader() {
  const container = useContainer();
  const say = useText();
  const { showWelcomeAnimation: isWelcomed } = useRoute('home').params;
  // The selector yields an empty name while there is no user, so the greeting can be drawn before
  // the user is known.
  const name = useProvider(currentUserStateNotifierProvider, (user) => user?.username ?? '');
  // The picture of a player on the card below takes the space at the right.
  const isBeside = useProvider(activeContestTileNotifierProvider, ({ shown }) => shown.length > 0);
  // The plain string is needed for its length, from which `sizeOf` gets the font size. Up to 11
  // characters give the full 30, since 340 / 11 is about 30.9; 20 characters give 340 / 20 = 17.
  const greeting = say.plain('hamburgerMenu.greeting', name);
  // The welcome line is hidden from screen readers, which get just the greeting.
  return (
    <header className={css.header}>
      <GlyphKey glyph="menu" label={say.plain('hamburgerMenu.menu')} onTap={() => showMenu(container)} />
      <h1
        className={classes(
          text.title,
          text.inked,
          css.greeting,
          isBeside && css.beside,
          isWelcomed && css.late,
        )}
        style={{ fontSize: sizeOf(greeting) }}
      >
        {say('hamburgerMenu.greeting', name)}
      </h1>
      {isWelcomed && (
        <p className={classes(text.head, text.inked, css.welcome)} aria-hidden="true">
          {say('twist.welcome', <WhiteLogo className={css.logo} />)}
        </p>
      )}
    </header>
  );
}
