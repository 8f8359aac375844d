/*
 * Greets the player by name beside the key that opens the drawer.
 */
import { useContainer, useProvider } from '../container/react.ts';
import { classes } from '../ui/classes.ts';
import { GlyphKey } from '../ui/GlyphKey.tsx';
import text from '../ui/text.module.css';
import { currentUserStateNotifierProvider } from '../user/currentUser.ts';
import { showDrawer } from './showDrawer.tsx';
import css from './WelcomeHeader.module.css';

export function WelcomeHeader() {
  const container = useContainer();
  // Only the name is selected from the user. Without a user it is undefined, which React draws as
  // nothing.
  const username = useProvider(currentUserStateNotifierProvider, (user) => user?.username);
  return (
    <header className={css.header}>
      <GlyphKey glyph="menu" label="Menu" onTap={() => showDrawer(container)} />
      <h1 className={classes(text.title, text.inked, css.greeting)}>Hey {username}!</h1>
    </header>
  );
}
