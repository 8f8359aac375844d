/*
 * Lays out the facts of a contest card in one of several ways, looked up in `cardBodies` by the
 * card's body name. The bodies accept the same props, so a caller can render whichever one the
 * table gives. Facts arrive ready made, and the bodies place their labels, figures, feats and
 * sentences. Where onlookers are possible, a null `contest.entry` switches to a layout without a
 * personal standing.
 */
import type { ComponentType } from 'react';
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { UserAvatar } from '../../ui/pictures/UserAvatar.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import type { Contest } from '../contest.ts';
import type { CardFacts, Fact } from '../rules/cardFacts.ts';
import type { CardBody } from '../rules/contestView.ts';
import { mapArt, mapOf } from '../rules/maps.ts';
import { DisqualifiedAvatar } from './DisqualifiedAvatar.tsx';
import { FigureText } from './FigureText.tsx';
import css from './OwnStanding.module.css';
import { PrizeSummary } from './PrizeSummary.tsx';
import { SearchingPlayersAnimation } from './SearchingPlayersAnimation.tsx';
import { Sentences } from './Sentences.tsx';

export interface CardBodyProps {
  readonly contest: Contest;
  readonly facts: CardFacts;
}

interface LabelledFigureProps {
  readonly contest: Contest;
  readonly fact: Fact;
}

/**
 * A label is a list that starts with the key of its text, so it is spread into `say`, and
 * `label[0]` can serve as the React key. Two facts in one standing must therefore not share a text
 * key.
 */
function Standing({ contest, fact }: LabelledFigureProps) {
  const say = useText();
  return (
    <p className={css.fact}>
      <span className={text.soft}>{say(...fact.label)}</span>
      <span>
        <FigureText contest={contest} figure={fact.figure} size="mid" />
      </span>
    </p>
  );
}

/**
 * Does not check for a missing fact: callers render it only when `facts.main` is there.
 */
function MainFact({ contest, fact }: LabelledFigureProps) {
  const say = useText();
  return (
    <p className={classes(css.aside, text.inked)}>
      <span>{say(...fact.label)}</span>
      <span>
        <FigureText contest={contest} figure={fact.figure} size="mid" />
      </span>
    </p>
  );
}

/** How the player stands; onlookers see the prize pool. */
function OwnStanding({ contest, facts }: CardBodyProps) {
  // Past this check the entry is known to exist, so its user can be read below.
  if (!contest.entry) return <PrizeSummary contest={contest} />;
  return (
    <div className={css.me}>
      <UserAvatar userId={contest.entry.user.id} size={53} />
      {facts.standing.map((fact) => (
        <Standing key={fact.label[0]} contest={contest} fact={fact} />
      ))}
    </div>
  );
}

/**
 * The main fact does not depend on an entry, so onlookers can see it beside the prize pool.
 */
const LiveBody = ({ contest, facts }: CardBodyProps) => (
  <div className={css.row}>
    <OwnStanding contest={contest} facts={facts} />
    {facts.main && <MainFact contest={contest} fact={facts.main} />}
  </div>
);

/**
 * The animation takes the place of the main fact, which is not shown here even when `facts.main`
 * is set.
 */
const InReviewBody = (props: CardBodyProps) => (
  <div className={css.row}>
    <OwnStanding {...props} />
    <SearchingPlayersAnimation />
  </div>
);

/**
 * Lacks the kind `top`, because its picture depends on the map and comes from `TOP_PLACES`.
 */
const FEATS = { kills: 'images/kill_icon.webp', first: 'contest/chicken_dinner.svg' } as const;
/** By how many places count as top places on the map. */
const TOP_PLACES = { 3: 'contest/top_3.svg', 5: 'contest/top_5.svg', 10: 'contest/game_rank.svg' } as const;

/**
 * Onlookers get the sentences alone. For a player, `flatMap` sets each feat's picture and count
 * side by side in one paragraph, which is dropped when there are no feats. On a map whose `top` is
 * 5, a `top` feat gets `contest/top_5.svg`. Pictures are keyed by `kind`, so a kind should occur
 * once.
 */
function FinishedBody({ contest, facts }: CardBodyProps) {
  const say = useText();
  const { sentences, standing, feats, main } = facts;
  if (!contest.entry) return <Sentences sentences={sentences} first={classes(text.title, text.inked)} />;
  return (
    <div className={css.row}>
      <div className={css.me}>
        <UserAvatar userId={contest.entry.user.id} size={53} />
        <div className={css.fact}>
          {standing.map(({ label, figure }) => (
            <p key={label[0]}>
              <span className={classes(text.small, text.soft)}>{say(...label)}</span>{' '}
              <FigureText contest={contest} figure={figure} />
            </p>
          ))}
          {feats.length > 0 && (
            <p className={css.feats}>
              {feats.flatMap(({ kind, label, count }) => [
                <Picture
                  key={kind}
                  name={kind === 'top' ? TOP_PLACES[mapArt(mapOf(contest)).top] : FEATS[kind]}
                  label={say.plain(...label)}
                  className={css.feat}
                />,
                count,
              ])}
            </p>
          )}
          <Sentences sentences={sentences} first={text.small} />
        </div>
      </div>
      {main && <MainFact contest={contest} fact={main} />}
    </div>
  );
}

/**
 * Needs no entry and reads nothing but the sentences, so it suits players and onlookers alike.
 */
const CancelledNotice = ({ facts }: CardBodyProps) => (
  <div className={css.row}>
    <div className={css.cancelled}>
      <Sentences sentences={facts.sentences} first={text.head} />
    </div>
  </div>
);

/**
 * Requires an entry: the assertion only quiets the type checker, so this body must be chosen just
 * for contests that the player has joined.
 */
const FairPlayBody = ({ contest, facts }: CardBodyProps) => (
  <div className={css.row}>
    <div className={css.me}>
      <DisqualifiedAvatar user={contest.entry!} size={53} />
      <Sentences sentences={facts.sentences} first={css.notice} />
    </div>
    {facts.main && <MainFact contest={contest} fact={facts.main} />}
  </div>
);

/** How the card in a list lays out its facts, by the table of states. */
export const cardBodies: Readonly<Record<CardBody, ComponentType<CardBodyProps>>> = {
  joinable: PrizeSummary,
  filled: PrizeSummary,
  live: LiveBody,
  review: InReviewBody,
  done: FinishedBody,
  cancelled: CancelledNotice,
  // Draws nothing, but has to be listed, since the `Record` type demands a component for each
  // `CardBody`.
  paused: () => null,
  disqualified: FairPlayBody,
};
