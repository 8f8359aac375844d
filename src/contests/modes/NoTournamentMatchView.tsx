import type { ReactNode } from 'react';
import { useNotifier, useProvider } from '../../container/react.ts';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { EmptyView } from '../../ui/lists/EmptyView.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { isEmptyFilter } from './contestFilter.ts';
import { contestFilterNotifierProvider } from './contestFilterState.ts';
import css from './NoTournamentMatchView.module.css';

interface NoMatchProps {
  readonly list: string;
  /** The filter that the list goes by: what is picked, or what is applied. */
  readonly follows: 'local' | 'global';
  /** Shown when the list is empty without a filter. */
  readonly children: ReactNode;
}

/** Stands in place of a list when its filter matches nothing, with a key that removes the filter. */
export function NoTournamentMatchView({ list, follows, children }: NoMatchProps) {
  const say = useText();
  const provider = contestFilterNotifierProvider({ list });
  const isFiltered = useProvider(provider, (state) => !isEmptyFilter(state[follows]));
  const { clear } = useNotifier(provider);
  if (!isFiltered) return children;
  return (
    <EmptyView
      figure={<Picture name="contest/sieve_empty.svg" className={css.figure} />}
      title={say('noTournamentMatch')}
    >
      <TrackedTapArea hasText className={css.remove} onTap={clear}>
        {say('removeFilter')}
      </TrackedTapArea>
    </EmptyView>
  );
}
