import { useProvider } from '../container/react.ts';
import { classes } from '../ui/classes.ts';
import text from '../ui/text.module.css';
import { currentUserStateNotifierProvider } from '../user/currentUser.ts';
import css from './WelcomeHeader.module.css';

export function WelcomeHeader() {
  const username = useProvider(currentUserStateNotifierProvider, (user) => user?.username);
  return (
    <header className={css.header}>
      <h1 className={classes(text.title, text.inked, css.greeting)}>Hey {username}!</h1>
    </header>
  );
}
