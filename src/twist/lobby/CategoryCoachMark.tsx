/*
 * Wraps its children in a hint whose showing depends on two stored flags, and records its
 * dismissal in the same state.
 */
import type { ReactNode } from 'react';
import { useNotifier, useProvider } from '../../container/react.ts';
import { CoachMark } from '../../ui/hints/CoachMark.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { ftueStateNotifierProvider } from '../../user/ftueState.ts';

/** Invites a player who has practised to choose kinds of games, once. */
export function CategoryCoachMark({ children }: { readonly children: ReactNode }) {
  const say = useText();
  const flags = useNotifier(ftueStateNotifierProvider);
  // Due only while practice is marked as seen and this hint is not. Dismissing sets the second
  // flag, which makes this false. The children are drawn either way.
  const isDue = useProvider(
    ftueStateNotifierProvider,
    ({ hasSeenPracticeFTUE, hasSeenCategoryFTUE }) => hasSeenPracticeFTUE && !hasSeenCategoryFTUE,
  );
  return (
    <CoachMark
      content={say('twist.kindsHint')}
      enabled={isDue}
      side="right"
      line="var(--blue)"
      width={258}
      onDismiss={() => flags.change({ hasSeenCategoryFTUE: true })}
    >
      {children}
    </CoachMark>
  );
}
