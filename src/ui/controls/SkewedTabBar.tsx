/*
 * Draws a row of tabs in two forms: one keeps the choice in a provider under an id, the other
 * leaves it to the caller. `SkewedTabBar` reads the provider and hands the value to `TabBar`,
 * which turns taps and arrow keys into `onChoose`. The choice comes back as a prop, so a tab is
 * marked only once the owner has stored it. Bars with the same id share one choice.
 */
import { type KeyboardEvent, type ReactNode, useRef } from 'react';
import { stateFamily } from '../../container/providers.ts';
import { useNotifier, useProvider } from '../../container/react.ts';
import surface from '../boards/surfaces.module.css';
import { classes } from '../classes.ts';
import { markWords } from '../text/markWords.tsx';
import css from './SkewedTabBar.module.css';
import { type TapOptions, useTap } from './useTap.ts';

/** Which tab of the bar with this id is chosen. */
export const skewedTabBarNotifierProvider = stateFamily<{ readonly id: string }, number>(
  'skewedTabBarNotifierProvider',
  () => 0,
  { keepAlive: true },
);

interface TabBarProps {
  readonly labels: readonly ReactNode[];
  readonly chosen: number;
  readonly onChoose: (tab: number) => void;
  /** How the tap on a tab is reported. */
  readonly report?: (tab: number) => Pick<TapOptions, 'button' | 'properties'>;
  /** For a screen reader: what is chosen here. */
  readonly label?: string | undefined;
  readonly className?: string | undefined;
}

type SkewedTabBarProps = Pick<TabBarProps, 'labels' | 'label' | 'className'> & { readonly id: string };

/** Leaning tabs. What they show watches `skewedTabBarNotifierProvider({ id })`. */
export function SkewedTabBar({ id, ...look }: SkewedTabBarProps) {
  const chosen = useProvider(skewedTabBarNotifierProvider({ id }));
  const state = useNotifier(skewedTabBarNotifierProvider({ id }));
  return (
    <TabBar
      {...look}
      chosen={chosen}
      onChoose={(tab) => {
        state.state = tab;
      }}
    />
  );
}

const STEPS: Readonly<Record<string, number>> = { ArrowLeft: -1, ArrowRight: 1 };

/** Leaning tabs whose choice is kept by the caller, such as in the page's address. */
export function TabBar({ labels, onChoose, report, label, className, ...given }: TabBarProps) {
  const bar = useRef<HTMLDivElement>(null);
  const last = labels.length - 1;
  // A kept choice may lie beyond a shorter list: 2 with two labels marks tab 1. Only the drawing
  // is limited here; the owner's value stays 2 until the next choice.
  const chosen = Math.min(given.chosen, last);

  const onKeyDown = ({ key }: KeyboardEvent) => {
    const next = chosen + (STEPS[key] ?? 0);
    // Other keys add 0 and end here, and so do arrows past either end, as the bar doesn't wrap
    // around: with three tabs, ArrowRight on tab 2 gives 3, which is above `last`.
    if (next === chosen || next < 0 || next > last) return;
    onChoose(next);
    // Finds the tab by its place, so the bar's children must be the tabs alone, in the order of
    // `labels`. Focus has to follow the choice, because the tab just left gets a `tabIndex` of -1.
    (bar.current!.children[next] as HTMLElement).focus();
  };
  return (
    <div
      ref={bar}
      role="tablist"
      aria-label={label}
      className={classes(surface.well, css.bar, className)}
      onKeyDown={onKeyDown}
    >
      {labels.map((content, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a tab is its place.
        <Tab key={index} isChosen={index === chosen} {...report?.(index)} onTap={() => onChoose(index)}>
          {typeof content === 'string' ? markWords(content) : content}
        </Tab>
      ))}
    </div>
  );
}

interface TabProps extends TapOptions {
  readonly isChosen: boolean;
  readonly children: ReactNode;
}

function Tab({ isChosen, children, ...options }: TabProps) {
  const tap = useTap(options);
  return (
    <button
      type="button"
      role="tab"
      aria-selected={isChosen}
      tabIndex={isChosen ? 0 : -1}
      className={css.tab}
      {...tap}
    >
      {children}
    </button>
  );
}
