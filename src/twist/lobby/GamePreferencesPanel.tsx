/*
 * Lets the player pick liked kinds of games, as chips under a header with the number chosen, a
 * help key and a switch for how many others like each kind. The choice is not held here: it is
 * read from the player's data, and a tap goes through toggleKind, whose answer either clears or
 * raises a local count of refusals. That count makes the header's figure shake. The switch is a
 * setting of the app, and only while it is on do the chips read the tournament's counts.
 */
import { useState } from 'react';
import { useContainer, useNotifier, useProvider } from '../../container/react.ts';
import { categoriesInPlay, type GameCategory } from '../../games/catalogue.ts';
import { useNavigation } from '../../navigation/navigation.ts';
import { appConfigProvider } from '../../services/config/appConfig.ts';
import { soundEffectServiceProvider } from '../../services/sound/sound.ts';
import { isFirstTime } from '../../services/storage/once.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { EASE_IN_OUT, type Timeline } from '../../ui/motion/timeline.ts';
import { useTimeline } from '../../ui/motion/useTimeline.ts';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { kindCountsProvider, toggleKind } from '../data/gameChoice.ts';
import { twistUserNotifierProvider } from '../data/tournaments.ts';
import { openHelp } from '../help/openHelp.tsx';
import { MOST_KINDS } from '../rules/gameKinds.ts';
import { CategoryCoachMark } from './CategoryCoachMark.tsx';
import css from './GamePreferencesPanel.module.css';

interface PanelProps {
  readonly tournamentId: string;
  /** Until the lobby closes. */
  readonly until: () => AbortSignal;
}

/** The kinds of games that the player likes. They count when the show's games are drawn. */
export function GamePreferencesPanel({ tournamentId, until }: PanelProps) {
  const say = useText();
  const container = useContainer();
  const navigation = useNavigation();
  // Undefined means that the choice has not arrived, which is kept apart from an empty one: the
  // first leaves the chips without a handler, the second lets them be tapped.
  const known = useProvider(twistUserNotifierProvider, ({ data }) => data?.gamePreferences);
  const choice = known ?? [];
  const showsCounts = useProvider(appConfigProvider, (config) => config.showGroupPreferences);
  const config = useNotifier(appConfigProvider);
  // Refused taps since the last accepted one. It is also the key of ChoiceCount, so each further
  // refusal mounts that figure anew and the shake starts over: going from 1 to 2 shakes again,
  // where a mere true would stay true.
  const [refusals, setRefusals] = useState(0);

  // A false from toggleKind means a refusal. The update takes the previous count, so two quick
  // taps before a redraw still add two.
  const tap = (kind: GameCategory) => {
    if (toggleKind(container, kind)) return setRefusals(0);
    container.read(soundEffectServiceProvider).play('error');
    setRefusals((count) => count + 1);
  };
  // The help opens on the first use only, and the switch does not wait for it to be closed. The
  // signal is fetched through until at the moment it is needed.
  const toggleCounts = async () => {
    const isFirst = await isFirstTime(container, 'PreferencesIntroductionFTUE');
    if (isFirst) openHelp(navigation, { topic: 'choice', isShort: true, until: until() });
    config.update({ showGroupPreferences: !showsCounts });
  };
  const chips = categoriesInPlay.map((kind, place) => {
    // A tap before the choice is known would replace all of it.
    const chip = { kind, isChosen: choice.includes(kind), onTap: known && (() => tap(kind)) };
    // Two components instead of a condition inside one, so that the counts are subscribed to only
    // while they are shown, without calling a hook conditionally.
    const view = showsCounts ? (
      <CountedChip {...chip} tournamentId={tournamentId} />
    ) : (
      <GameCategoryChip {...chip} />
    );
    // The hint hangs on the first chip alone, so it appears once and not beside each kind.
    return <li key={kind}>{place === 0 ? <CategoryCoachMark>{view}</CategoryCoachMark> : view}</li>;
  });
  return (
    <section className={classes(surface.board, css.panel)}>
      <header className={css.head}>
        <h2>{say(choice.length > 0 ? 'twist.chosenKinds' : 'twist.interests')}</h2>
        {choice.length > 0 && <ChoiceCount key={refusals} count={choice.length} isRefused={refusals > 0} />}
        <TrackedTapArea
          label={say.plain('twist.aboutKinds')}
          button="userGamePreferencesFTUE"
          className={css.sign}
          onTap={() => openHelp(navigation, { topic: 'choice', until: until() })}
        >
          <Glyph name="info" />
        </TrackedTapArea>
        <TrackedTapArea
          label={say.plain('twist.showCounts')}
          button="updateShowGroupPreferences"
          isPressed={showsCounts}
          className={classes(css.sign, showsCounts && text.amber)}
          onTap={toggleCounts}
        >
          <Glyph name="people" />
        </TrackedTapArea>
      </header>
      <ul className={css.kinds}>{chips}</ul>
    </section>
  );
}

interface ChipProps {
  readonly kind: GameCategory;
  readonly isChosen: boolean;
  readonly onTap: (() => void) | undefined;
  /** How many of the tournament's players like it. */
  readonly count?: number | undefined;
}

/**
 * Without data the count stays undefined and the chip shows no figure. Once there is data, a kind
 * missing from it counts as 0, so nobody liking it is told apart from not knowing yet.
 */
function CountedChip({ tournamentId, ...chip }: ChipProps & { readonly tournamentId: string }) {
  const count = useProvider(
    kindCountsProvider({ id: tournamentId }),
    ({ data }) => data && (data[chip.kind] ?? 0),
  );
  return <GameCategoryChip {...chip} count={count} />;
}

/**
 * The count is tested against undefined because 0 is a figure to show. The tracked
 * currentlySelected is the state before the tap takes effect.
 */
function GameCategoryChip({ kind, isChosen, count, onTap }: ChipProps) {
  const say = useText();
  const name = say.plain(`twist.kinds.${kind}`);
  return (
    <TrackedTapArea
      label={count === undefined ? name : say.plain('twist.likedBy', name, count)}
      isPressed={isChosen}
      button="updateGamePreference"
      properties={{ category: kind, currentlySelected: isChosen }}
      className={classes(surface.cut, css.kind, isChosen && css.chosen)}
      onTap={onTap}
    >
      <Glyph name={isChosen ? 'check' : 'plus'} />
      {say(`twist.kinds.${kind}`)}
      {count !== undefined && <span className={css.liked}>{count}</span>}
    </TrackedTapArea>
  );
}

/** Nobody can choose more. */
const shake: Timeline = {
  shake: [
    { from: 0, to: -6, start: 0, end: 130, curve: EASE_IN_OUT },
    { from: -6, to: 5, start: 130, end: 370 },
    { from: 5, to: -3, start: 370, end: 630 },
    { from: -3, to: 2, start: 630, end: 870 },
    { from: 2, to: 0, start: 870, end: 1000 },
  ],
  shakeColor: [
    { from: '#ffa602', to: '#f44336', start: 0, end: 130 },
    { from: '#f44336', to: '#ffa602', start: 870, end: 1000 },
  ],
};

/**
 * A refusal plays the shake, and otherwise the timeline is held at its start. The shift runs 0,
 * -6, 5, -3, 2, 0, so the figure comes to rest where it began.
 */
function ChoiceCount({ count, isRefused }: { readonly count: number; readonly isRefused: boolean }) {
  const place = useTimeline<HTMLSpanElement>(shake, isRefused ? {} : { at: 0 });
  return (
    <span ref={place} className={css.count}>
      {count}/{MOST_KINDS}
    </span>
  );
}
