/*
 * Shows a player's result in a finished contest: what they have won or a consolation, then their
 * rank and their other feats. The figures come from the contest's entry, the amount from the prize
 * rules. Whatever the caller passes as children is drawn at the foot of the card. The badge
 * pictures are exported too, so that a screen can list them among those it needs first.
 */
import type { ReactNode } from 'react';
import { useProvider } from '../../container/react.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import { Money } from '../../ui/text/Money.tsx';
import { RankText } from '../../ui/text/RankText.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { NO_MONEY } from '../../value/paise.ts';
import type { Contest } from '../contest.ts';
import { topOf } from '../rules/feats.ts';
import { amountWon } from '../rules/prizes.ts';
import css from './ContestResultCard.module.css';

interface ContestResultCardProps {
  readonly contest: Contest;
  readonly children: ReactNode;
}

/** How the player has done in a finished contest. */
export function ContestResultCard({ contest, children }: ContestResultCardProps) {
  const say = useText();
  const name = useProvider(currentUserStateNotifierProvider, (user) => user?.username);
  const { entry, mode } = contest;
  // Without an entry there is no result, and the children are not drawn either. This has to stay
  // below the hooks, which must run in the same order on each render.
  if (!entry) return null;
  // The amount alone chooses between congratulations and consolation, not the rank: a good rank
  // that pays nothing still gets the consolation.
  const won = amountWon(contest);
  const { rank, numTopOnePosition, numTopTenPosition, battlePoints } = entry;
  const badge = badgeOf(rank);
  return (
    <Board className={css.card}>
      {mode === 'userCreated' && <p className={text.bold}>{contest.name || say('contest.customName')}</p>}
      {won > NO_MONEY ? (
        <>
          <h2 className={text.title}>{say('contest.congratsName', name ?? '')}</h2>
          <p className={text.bold}>{say('contest.youHaveWon')}</p>
          <Money amount={won} size="prize" className={text.green} />
        </>
      ) : (
        <h2 className={text.title}>{say('contest.betterLuckBuddy')}</h2>
      )}
      <div className={css.feats}>
        {badge && <Picture name={badge} className={css.badge} />}
        <Feat label={say('contest.position')}>
          <RankText rank={rank} />
        </Feat>
        <Feat label={<Glyph name="first" />} name={say.plain('contest.firstPlaces')}>
          {numTopOnePosition}
        </Feat>
        <Feat label={say(...topOf(contest))}>{numTopTenPosition}</Feat>
        <Feat label={say('contest.pts')}>{battlePoints}</Feat>
      </div>
      {children}
    </Board>
  );
}

const MEDALS = ['things/medal_1.svg', 'things/medal_2.svg', 'things/medal_3.svg'] as const;
const TOP_TEN = 'svgs/top_10.svg';
/**
 * `TournamentWonScreen` adds these to its first pictures, so a new badge belongs in this list.
 */
export const badges: readonly PictureName[] = [...MEDALS, TOP_TEN];

function badgeOf(rank: number): PictureName | undefined {
  // Ranks count from 1 and the array from 0: rank 3 takes `MEDALS[2]`. Rank 4 finds no medal and
  // gets the top ten badge, as do the others up to 10. Rank 11, 0 or a negative one gets none.
  return MEDALS[rank - 1] ?? (rank >= 1 && rank <= 10 ? TOP_TEN : undefined);
}

/**
 * `name` is for a label that is only a picture: it makes the label an image with that name for
 * screen readers. Labels in words go without it.
 */
const Feat = ({ label, name, children }: { label: ReactNode; name?: string; children: ReactNode }) => (
  <p>
    <span>{children}</span>
    <span className={css.label} {...(name && { role: 'img', 'aria-label': name })}>
      {label}
    </span>
  </p>
);
