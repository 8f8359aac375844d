/*
 * Opens a bottom sheet with a card for each contest it is given, and returns the promise of that
 * sheet. The list is the one passed at the call, so contests that are added later do not appear in
 * an open sheet. The title is read from textsProvider for the sheet's label, because a hook cannot
 * be used outside a component.
 */
import type { Reader } from '../../container/ref.ts';
import { textsProvider } from '../../services/language/localization.ts';
import { showAppBottomSheet } from '../../ui/layers/sheets.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import type { Contest } from '../contest.ts';
import { ActiveContestCard } from './ActiveContestCard.tsx';
import css from './showOwnContests.module.css';

/**
 * Each card gets the same onLeave, which closes the whole sheet.
 */
function OwnContests({ contests, onLeave }: { contests: readonly Contest[]; onLeave: () => void }) {
  const say = useText();
  return (
    <div className={css.contests}>
      <h2 className={text.title}>{say('contest.yours')}</h2>
      {contests.map((contest) => (
        <ActiveContestCard key={contest.id} contest={contest} onLeave={onLeave} />
      ))}
    </div>
  );
}

/** The player's own contests in a sheet of their own. */
export const showOwnContests = (ref: Reader, contests: readonly Contest[]): Promise<void> =>
  showAppBottomSheet<void>(
    ref,
    (sheet) => <OwnContests contests={contests} onLeave={() => sheet.close()} />,
    { label: ref.read(textsProvider)('contest.yours') },
  );
