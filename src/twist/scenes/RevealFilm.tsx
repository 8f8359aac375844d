import { type CSSProperties, useMemo } from 'react';
import { useProvider } from '../../container/react.ts';
import { catalogue, type TwistGame, twistGameByName } from '../../games/catalogue.ts';
import { pictureOf } from '../../games/GameCoverCard.tsx';
import type { RoundTime } from '../../games/rules/roundTime.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { Tag } from '../../ui/boards/Tag.tsx';
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { twistUserNotifierProvider } from '../data/tournaments.ts';
import type { TwistTournamentConfig } from '../records.ts';
import { PlayedCard } from './PlayedCard.tsx';
import { PrizeMoney } from './PrizeMoney.tsx';
import css from './RevealFilm.module.css';
import { cardRow, revealScene } from './revealScene.ts';
import { SmokeEffect } from './SmokeEffect.tsx';
import { TurningLight } from './TurningLight.tsx';
import { useScene } from './useScene.ts';

/** As many as there is room for beside the new game. */
const MOST_PLAYED = 3;

interface RevealFilmProps {
  readonly config: TwistTournamentConfig;
  /** From 1. */
  readonly round: number;
  readonly time: RoundTime;
}

export function RevealFilm({ config, round, time }: RevealFilmProps) {
  const { gameIds, rounds } = config;
  const say = useText();
  const game = twistGameByName(gameIds[round - 1] ?? '');
  const scene = useMemo(
    () => revealScene(round, rounds.length, game && catalogue[game].jingle?.long),
    [round, rounds.length, game],
  );
  const { stage, part } = useScene(scene, time);
  const { width, middleOf } = cardRow(rounds.length);
  const nameOf = (index: number) =>
    index === rounds.length - 1 ? say('twist.final') : say('twist.roundTitle', index + 1);
  const played = gameIds.slice(0, round - 1);
  return (
    <div ref={stage} className={css.film}>
      <h1 className={text.unseen}>{say('twist.round', round, rounds.length)}</h1>
      <span {...part('spot')} className={css.spot}>
        <TurningLight part={part} />
      </span>
      <div className={css.row} style={{ '--width': width } as CSSProperties} aria-hidden="true">
        {rounds.map((_, index) => (
          <div
            // biome-ignore lint/suspicious/noArrayIndexKey: a round is its place.
            key={index}
            {...part(`card${index}`)}
            className={css.card}
            style={{ '--middle': middleOf(index) } as CSSProperties}
          >
            {index < round - 1 ? (
              <PlayedCard
                name={gameIds[index]}
                round={index + 1}
                faded={index === round - 2 ? part('faded') : undefined}
                className={css.fill}
              />
            ) : (
              <div className={css.fill} {...(index === round - 1 && part('closed'))}>
                <Picture name="show/closed.svg" className={css.fill} />
                <span className={css.number}>
                  <Tag>{nameOf(index)}</Tag>
                </span>
              </div>
            )}
          </div>
        ))}
      </div>
      <div {...part('played')} className={css.played}>
        {played
          .map((name, index) => ({ name, index }))
          .slice(-MOST_PLAYED)
          .map(({ name, index }) => (
            <PlayedCard key={index} name={name} round={index + 1} className={css.playedCard} />
          ))}
      </div>
      <section {...part('game')} className={css.game}>
        <Picture name={game ? 'show/frame.svg' : 'show/closed.svg'} className={css.fill} />
        <span {...part('bulbs1')} className={css.fill}>
          <Picture name="show/bulbs_1.svg" className={css.fill} />
        </span>
        <span {...part('bulbs2')} className={css.fill}>
          <Picture name="show/bulbs_2.svg" className={css.fill} />
        </span>
        {game && <Picture name={pictureOf(game, 'wide')} className={classes(surface.cut, css.picture)} />}
        <p className={css.tags}>
          <Tag>{nameOf(round - 1)}</Tag>
          {game && <Kinds game={game} />}
        </p>
        <h2
          className={classes(text.mega, text.inked, game ? css.name : css.newer)}
          style={{ '--letters': game && catalogue[game].displayName.length } as CSSProperties}
        >
          {game ? catalogue[game].displayName : say('twist.newerGame')}
        </h2>
      </section>
      <div
        className={css.smoke}
        style={{ '--middle': middleOf(round - 1), '--width': width } as CSSProperties}
      >
        <SmokeEffect part={part} />
      </div>
      <div className={css.facts}>
        {game && (
          <section {...part('task')}>
            <h2 className={classes(text.head, text.inked)}>{say('twist.objective')}</h2>
            <p className={classes(surface.cut, css.objective)}>{say(`games.tasks.${game}`)}</p>
          </section>
        )}
        <section {...part('prize')} className={css.prize}>
          <PrizeMoney round={rounds[round - 1]!} />
        </section>
      </div>
    </div>
  );
}

const MOST_KINDS = 2;

/** Those that the player likes stand out. */
function Kinds({ game }: { readonly game: TwistGame }) {
  const say = useText();
  const liked = useProvider(twistUserNotifierProvider, ({ data }) => data?.gamePreferences) ?? [];
  const kinds = catalogue[game].categories.toSorted((a, b) => +liked.includes(b) - +liked.includes(a));
  return kinds
    .slice(0, MOST_KINDS)
    .reverse()
    .map((kind) => (
      <Tag key={kind} kind={liked.includes(kind) ? 'amber' : 'ink'}>
        {say(`twist.kinds.${kind}`)}
      </Tag>
    ));
}
