/*
 * Lays out the page for joining: the lookup by code, then the list of tournaments with a search
 * field above it if the switch allows. The search text is held here and not in the list because
 * the page itself needs the list's notifier, to refresh on a pull and to catch up. What is typed
 * goes through useSearchQuery, and the result is given both to the provider here and to
 * TournamentListSection, so both work on the same list.
 */
import { useRef, useState } from 'react';
import { useContainer, useNotifier } from '../../container/react.ts';
import { useWhileOnTop } from '../../navigation/navigation.ts';
import { useSwitch } from '../../services/config/config.ts';
import { onCatchUp } from '../../services/phone/onCatchUp.ts';
import { PageHeader } from '../../ui/boards/PageHeader.tsx';
import { classes } from '../../ui/classes.ts';
import { PillInputField } from '../../ui/controls/PillInputField.tsx';
import { ScrollPage } from '../../ui/layers/ScrollPage.tsx';
import { useFieldInView } from '../../ui/lists/useFieldInView.ts';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import type { PictureName } from '../../ui/pictures/Picture.tsx';
import { Place } from '../../ui/pictures/Place.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { customTournamentsProvider, useSearchQuery } from '../data/customTournaments.ts';
import { TournamentListSection } from '../list/TournamentListSection.tsx';
import { CodeLookup } from './CodeLookup.tsx';
import css from './JoinCustomTournamentScreen.module.css';

/**
 * These are the pictures of the page before anything is typed: the header's place, and the gate,
 * which is 'busy' while there is no code. They must change together with the Place below and the
 * Gate in CodeLookup.
 */
export const firstPictures: readonly PictureName[] = ['places/roofs_left.svg', 'custom/gate_busy.svg'];

/** Lets the player join a players' tournament, by its code or from the list. */
export default function JoinCustomTournamentScreen() {
  const say = useText();
  const container = useContainer();
  const view = useRef<HTMLDivElement>(null);
  const hasSearch = useSwitch('enable_join_custom_contest_search');
  // This is what the field shows. The list follows `search` instead, so the two may differ while
  // the player types.
  const [typed, setTyped] = useState('');
  const search = useSearchQuery(typed);
  const list = useNotifier(customTournamentsProvider({ search }));
  // Catches up at once on coming to the top, then again at each later catch-up. The subscription's
  // result is returned so that it can be ended. The list is passed along because another search
  // means another notifier.
  useWhileOnTop(() => {
    list.catchUp();
    return onCatchUp(container, list.catchUp);
  }, list);
  useFieldInView(view);
  return (
    <ScrollPage contentClassName={css.content} view={view} onRefresh={() => list.reloadFirstPage()}>
      <Place name="places/roofs_left.svg" height={136} fade={50} className={css.place} />
      <PageHeader
        height={116}
        title={
          <>
            {say('custom.joinTitle')}
            <small className={classes(text.small, text.stroked)}>{say('custom.joinNote')}</small>
          </>
        }
      />
      <CodeLookup />
      <TournamentListSection search={search}>
        {hasSearch && (
          <PillInputField
            className={css.search}
            hint={say.plain('custom.search')}
            keyboard="search"
            prefix={<Glyph name="search" />}
            value={typed}
            onChange={setTyped}
          />
        )}
      </TournamentListSection>
    </ScrollPage>
  );
}
