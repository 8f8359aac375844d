/*
 * Lets a player choose a username, either as a step of onboarding or later to change the present
 * one. The typed name lives in a shared notifier: the field writes it, the hints and the button
 * read it, and confirming saves it. After a save the current user is loaded again, which brings
 * the new name to the rest of the app. The onboarding parameter decides the starting text, the
 * hints, the header and whether the player can go back.
 */
import { useEffect } from 'react';
import { useContainer, useNotifier, useProvider } from '../../container/react.ts';
import type { Reader } from '../../container/ref.ts';
import { useBackKey, usePage, useRoute } from '../../navigation/navigation.ts';
import { useSwitch } from '../../services/config/config.ts';
import { PageHeader } from '../../ui/boards/PageHeader.tsx';
import { classes } from '../../ui/classes.ts';
import { AppTextFormField } from '../../ui/controls/AppTextFormField.tsx';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { SheetPage } from '../../ui/layers/SheetPage.tsx';
import { EnterInTurn } from '../../ui/motion/EnterInTurn.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { MarkupText } from '../../ui/text/MarkupText.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { currentUserStateNotifierProvider } from '../currentUser.ts';
import css from './SetUsernameScreen.module.css';
import { usernameNotifierProvider, userUpdateBusyProvider } from './username.ts';
import { keepNameSigns, MAX_LETTERS } from './usernameRules.ts';

/**
 * Takes the back key during onboarding, so that a new player does not leave without a name.
 */
const ignoreBack = () => {};

const isPresentName = (ref: Reader) =>
  ref.read(usernameNotifierProvider).username === ref.read(currentUserStateNotifierProvider)?.username;

/** Saves the name. Once a new player has one, the router opens the next page. */
function useConfirm(isNew: boolean) {
  const container = useContainer();
  const page = usePage();
  const username = useNotifier(usernameNotifierProvider);
  return async () => {
    const busy = container.notifier(userUpdateBusyProvider);
    // Sending the present name again may use up the one chance to change it.
    if (busy.state || isPresentName(container)) return;
    // Set before the first await, so a second tap or the keyboard's done key cannot start another
    // save meanwhile.
    busy.state = true;
    try {
      // Without a successful save the player stays here, and neither the reload nor the navigation
      // happens.
      if (!(await username.updateUsername(false))) return;
      container.notifier(currentUserStateNotifierProvider).loadCurrentUser();
      // The player may have moved on while the save was running, and must not be pulled to the
      // wallet then.
      if (!isNew && page.isOnTop()) page.navigation.go('home', { homeScreenTab: 'wallet' });
    } finally {
      // Runs after the early return and after a throw as well; otherwise the button would stay
      // busy.
      busy.state = false;
    }
  };
}

/**
 * The keyboard's done key calls the same confirm as the button but is not disabled with it, which
 * is why confirm checks for the present name itself.
 */
function UsernameField({ onDone }: { onDone: () => void }) {
  const say = useText();
  const notifier = useNotifier(usernameNotifierProvider);
  const { username, error } = useProvider(usernameNotifierProvider);
  return (
    <AppTextFormField
      hint={say.plain('editUserScreen.enterUsername')}
      keyboard="name"
      autofill="username"
      value={username}
      format={keepNameSigns}
      onChange={(typed) => notifier.setUsername(typed)}
      error={error ?? undefined}
      onDone={onDone}
    />
  );
}

/**
 * The promise of a later change is for new players with the switch off, and the one-chance warning
 * for others with it on. The remaining two combinations show neither.
 */
function Hints({ isNew }: { isNew: boolean }) {
  const say = useText();
  const hasError = useProvider(usernameNotifierProvider, ({ error }) => !!error);
  const warns = useSwitch('enable_upadte_username_warning');
  return (
    <>
      {!hasError && <p className={text.soft}>{say('editUserScreen.nameSigns', MAX_LETTERS)}</p>}
      {isNew && !warns && <p className={text.soft}>{say('editUserScreen.changeLater')}</p>}
      {!isNew && warns && !hasError && <p className={text.amber}>{say('editUserScreen.oneChance')}</p>}
    </>
  );
}

/**
 * An empty or unchanged name leaves the button without a handler. It is busy during a save and
 * also while the notifier is loading, as in the check on opening.
 */
function ConfirmButton({ onTap }: { onTap: () => void }) {
  const say = useText();
  const isSaving = useProvider(userUpdateBusyProvider);
  const present = useProvider(currentUserStateNotifierProvider, (user) => user?.username);
  const { loading, username } = useProvider(usernameNotifierProvider);
  return (
    <OutlinedButton
      width="wide"
      button="setUsername"
      busy={isSaving || loading}
      onTap={username === '' || username === present ? undefined : onTap}
    >
      {say('walletScreen.confirm')}
    </OutlinedButton>
  );
}

export default function SetUsernameScreen() {
  const container = useContainer();
  const { onboarding: isNew } = useRoute('set_username').params;
  const confirm = useConfirm(isNew);
  useBackKey(isNew ? ignoreBack : undefined);

  // The notifier is shared, so its text is set anew on opening. This comes before the check, which
  // gets no name passed and works on what the notifier holds.
  useEffect(() => {
    const notifier = container.notifier(usernameNotifierProvider);
    const present = container.read(currentUserStateNotifierProvider)?.username ?? '';
    notifier.setUsername(isNew ? '' : present.trim());
    // Checks a name that may have been taken meanwhile.
    if (!isNew) notifier.updateUsername(true);
  }, [container, isNew]);

  return (
    <SheetPage
      place="places/terrace.webp"
      header={!isNew && <PageHeader />}
      title={
        <h1 className={classes(css.question, text.mega, text.inked)}>
          <MarkupText text={['editUserScreen.question']} highlight={text.amber} />
        </h1>
      }
      figures={<Picture name="people/crowd.svg" className={css.crowd} />}
      holder={<Picture name="people/peek_glad.svg" className={css.player} />}
    >
      <EnterInTurn className={css.form}>
        <UsernameField onDone={confirm} />
        <Hints isNew={isNew} />
        <ConfirmButton onTap={confirm} />
      </EnterInTurn>
    </SheetPage>
  );
}
