/*
 * Draws the main menu with one button for each name in HOME_TABS, which also sets their order. The
 * bar keeps no choice of its own: chosen comes in from the caller, and a tap goes out through
 * onChoose. Picture, label and optional mark come from homeTabs.
 */
import { type ComponentType, useEffect, useState } from 'react';
import { whileIdle } from '../services/time/whileIdle.ts';
import { useTap } from '../ui/controls/useTap.ts';
import { Picture } from '../ui/pictures/Picture.tsx';
import { useText } from '../ui/text/useText.tsx';
import { type HomeTabName, homeTabs } from './homeTabs.ts';
import css from './NavigationBar.module.css';
import { HOME_TABS } from './pages.ts';

interface NavigationBarProps {
  readonly chosen: HomeTabName;
  readonly onChoose: (name: HomeTabName) => void;
}

export function NavigationBar({ chosen, onChoose }: NavigationBarProps) {
  const say = useText();
  return (
    <nav className={css.bar} aria-label={say.plain('kit.mainMenu')} data-foot>
      {HOME_TABS.map((name) => (
        <Item key={name} name={name} isChosen={name === chosen} onChoose={onChoose} />
      ))}
    </nav>
  );
}

interface ItemProps {
  readonly name: HomeTabName;
  readonly isChosen: boolean;
  readonly onChoose: (name: HomeTabName) => void;
}

function Item({ name, isChosen, onChoose }: ItemProps) {
  const say = useText();
  const tap = useTap({ onTap: () => onChoose(name) });
  const { picture, label, loadMark } = homeTabs[name];
  return (
    <button type="button" className={css.item} aria-current={isChosen ? 'page' : undefined} {...tap}>
      <Picture name={picture} grey={!isChosen} className={css.picture} />
      {say(label)}
      {loadMark && (
        <span className={css.mark}>
          <Mark load={loadMark} />
        </span>
      )}
    </button>
  );
}

/**
 * Draws nothing until the mark's code has arrived, and nothing at all if loading fails.
 */
function Mark({ load }: { load: () => Promise<{ readonly default: ComponentType }> }) {
  // The component is wrapped in an object because React would take a bare function for an updater
  // and call it.
  const [loaded, setLoaded] = useState<{ readonly View: ComponentType }>();
  // load has to be the same function at each render, as the entries in homeTabs are; a new one
  // would start the loading again.
  useEffect(
    () =>
      whileIdle(() =>
        // The tab works without it.
        load().then(
          ({ default: View }) => setLoaded({ View }),
          () => {},
        ),
      ),
    [load],
  );
  return loaded && <loaded.View />;
}
