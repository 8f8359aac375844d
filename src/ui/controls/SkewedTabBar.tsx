import { type KeyboardEvent, type ReactNode, useRef } from 'react';
import { stateFamily } from '../../container/providers.ts';
import { useNotifier, useProvider } from '../../container/react.ts';
import surface from '../boards/surfaces.module.css';
import { classes } from '../classes.ts';
import { markWords } from '../text/markWords.tsx';
import css from './SkewedTabBar.module.css';
import { useTap } from './useTap.ts';

/** Which tab of the bar with this id is chosen. */
export const skewedTabBarNotifierProvider = stateFamily<{ readonly id: string }, number>(
  'skewedTabBarNotifierProvider',
  () => 0,
  { keepAlive: true },
);

interface SkewedTabBarProps {
  readonly id: string;
  readonly labels: readonly ReactNode[];
  /** For a screen reader: what is chosen here. */
  readonly label?: string;
  readonly className?: string;
}

const STEPS: Readonly<Record<string, number>> = { ArrowLeft: -1, ArrowRight: 1 };

/** Leaning tabs. What they show watches `skewedTabBarNotifierProvider({ id })`. */
export function SkewedTabBar({ id, labels, label, className }: SkewedTabBarProps) {
  const bar = useRef<HTMLDivElement>(null);
  const last = labels.length - 1;
  const chosen = Math.min(useProvider(skewedTabBarNotifierProvider({ id })), last);
  const state = useNotifier(skewedTabBarNotifierProvider({ id }));

  const onKeyDown = ({ key }: KeyboardEvent) => {
    const next = chosen + (STEPS[key] ?? 0);
    if (next === chosen || next < 0 || next > last) return;
    state.state = next;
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
        <Tab
          // biome-ignore lint/suspicious/noArrayIndexKey: a tab is its place.
          key={index}
          isChosen={index === chosen}
          onTap={() => {
            state.state = index;
          }}
        >
          {typeof content === 'string' ? markWords(content) : content}
        </Tab>
      ))}
    </div>
  );
}

interface TabProps {
  readonly isChosen: boolean;
  readonly onTap: () => void;
  readonly children: ReactNode;
}

function Tab({ isChosen, onTap, children }: TabProps) {
  const tap = useTap({ onTap });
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
