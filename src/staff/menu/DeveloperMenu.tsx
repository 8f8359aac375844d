import type { ComponentType } from 'react';
import { showLogOutPopup } from '../../auth/session/showLogOutPopup.tsx';
import { stateProvider } from '../../container/providers.ts';
import { useContainer, useNotifier, useProvider } from '../../container/react.ts';
import { PageHeader } from '../../ui/boards/PageHeader.tsx';
import { classes } from '../../ui/classes.ts';
import { Choice } from '../../ui/controls/Choice.tsx';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { Glyph, type GlyphName } from '../../ui/pictures/Glyph.tsx';
import bar from '../StaffPage.module.css';
import { BattleAdminPage } from './BattleAdminPage.tsx';
import { ContestCreationPage } from './ContestCreationPage.tsx';
import css from './DeveloperMenu.module.css';
import { DeveloperTestPages } from './DeveloperTestPages.tsx';
import { FairPlayPage } from './FairPlayPage.tsx';
import { LocalStoragePage } from './LocalStoragePage.tsx';
import { showLogs } from './showLogs.tsx';
import { UpdateUserPage } from './UpdateUserPage.tsx';
import { UserDetailsPage } from './UserDetailsPage.tsx';
import { FtueStateViewerPage, RemoteConfigViewerPage } from './viewers.tsx';

const TOOLS: readonly (readonly [title: string, glyph: GlyphName, Tool: ComponentType])[] = [
  ['User details', 'info', UserDetailsPage],
  ['Wallet', 'edit', UpdateUserPage],
  ['Cash Battle', 'people', BattleAdminPage],
  ['Contest Creation', 'plus', ContestCreationPage],
  ['Fair Play', 'check', FairPlayPage],
  ['Local storage', 'copy', LocalStoragePage],
  ['Dev section', 'more', DeveloperTestPages],
  ['Remote Configs', 'settings', RemoteConfigViewerPage],
  ['FTUE Configs', 'first', FtueStateViewerPage],
];

/** The menu opens again where it was left. */
const chosenToolProvider = stateProvider('chosenToolProvider', () => 0, {
  keepAlive: true,
  belongsTo: 'phone',
});

/** The menu for testers of the app. */
export default function DeveloperMenu() {
  const container = useContainer();
  const chosen = useProvider(chosenToolProvider);
  const choice = useNotifier(chosenToolProvider);
  const [title, , Tool] = TOOLS[chosen]!;
  return (
    <main className={classes(css.page, bar.staff)}>
      <PageHeader
        title="Developer Menu"
        actions={
          <OutlinedButton kind="plain" width="text" onTap={() => showLogOutPopup(container)}>
            Log out
          </OutlinedButton>
        }
      />
      <nav className={css.rail} aria-label="Tools">
        {TOOLS.map(([name, glyph], place) => (
          <Choice
            key={name}
            isChosen={place === chosen}
            className={css.tool}
            onTap={() => {
              choice.state = place;
            }}
          >
            <Glyph name={glyph} className={css.sign} />
            {name}
          </Choice>
        ))}
      </nav>
      <section className={css.body} aria-label={title}>
        <Tool />
      </section>
      <OutlinedButton width="text" className={css.logs} onTap={() => showLogs(container)}>
        Logs
      </OutlinedButton>
    </main>
  );
}
