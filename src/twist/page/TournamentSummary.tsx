import { useProvider } from '../../container/react.ts';
import { catalogue, twistGameByName } from '../../games/catalogue.ts';
import { pictureOf } from '../../games/GameCoverCard.tsx';
import { useNavigation } from '../../navigation/navigation.ts';
import { Board } from '../../ui/boards/Board.tsx';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { Money } from '../../ui/text/Money.tsx';
import { OrdinalText } from '../../ui/text/OrdinalText.tsx';
import { TipsTicker } from '../../ui/text/TipsTicker.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { tarvelinUserForDozeriProvider } from '../../user/basicUser.ts';
import { RoundsBar } from '../rounds/RoundsBar.tsx';
import { type Face, facesOf } from '../rules/faces.ts';
import { totalOf } from '../rules/results.ts';
import { StagePage } from '../stage/StagePage.tsx';
import type { PhaseProps } from './phase.ts';
import css from './TournamentSummary.module.css';

interface TournamentSummaryProps extends Pick<PhaseProps<'showingScore'>, 'state'> {
  readonly userId: string;
}

/** The end of a show: the three who have won most, and the best of each round. */
export function TournamentSummary({ state, userId }: TournamentSummaryProps) {
  const { tournament, results } = state;
  const say = useText();
  const navigation = useNavigation();
  const faces = facesOf(results.winners.map((winner) => winner.userId));
  return (
    <StagePage
      head={<RoundsBar config={tournament.config} winnings={totalOf(results, userId)} />}
      className={css.summary}
    >
      <ol className={css.podium}>
        {results.winners.map(({ userId: id, place, total }, index) => (
          <li key={id}>
            <Winner place={place} face={id === userId ? 'ravi' : faces[index]!} />
            <Board className={css.desk}>
              <b className={classes(surface.inset, css.place)}>
                <OrdinalText number={place} />
              </b>
              <p className={css.name}>
                <PlayerName userId={id} />
              </p>
              <Money amount={total} className={text.green} />
            </Board>
          </li>
        ))}
      </ol>
      <div className={css.lower}>
        <RoundWinners state={state} />
        <OutlinedButton button="playAgain" width={148} onTap={() => navigation.popOrGoHome()}>
          {say('twist.playAgain')}
        </OutlinedButton>
      </div>
      <div className={css.tips}>
        <TipsTicker tips={[say.plain('practice.tipVariety')]} />
      </div>
    </StagePage>
  );
}

/** The first has the trophy. */
function Winner({ place, face }: { readonly place: number; readonly face: Face | 'ravi' }) {
  if (place === 1 && face === 'ravi') return <Picture name="people/hold_bust.svg" className={css.holder} />;
  return (
    <span className={css.winner}>
      <Picture name={`twist_tournaments/${face}.svg`} className={css.face} />
      {place === 1 && <Picture name="things/cup.svg" className={css.cup} />}
    </span>
  );
}

function RoundWinners({ state: { results, tournament } }: Pick<TournamentSummaryProps, 'state'>) {
  const say = useText();
  return (
    <Board className={css.best}>
      {results.rounds.map(({ rows: [first] }, index) => {
        const game = twistGameByName(tournament.config.gameIds[index] ?? '');
        const isFinal = index === results.rounds.length - 1;
        return (
          first && (
            // biome-ignore lint/suspicious/noArrayIndexKey: a round is its place.
            <p key={index} className={css.round}>
              {game && <Picture name={pictureOf(game)} className={css.cover} />}
              <span className={text.soft}>
                {isFinal ? say('twist.final') : say('twist.roundTitle', index + 1)}
              </span>
              <span>{game && catalogue[game].displayName}</span>
              <b>
                <PlayerName userId={first.userId} /> <span className={text.amber}>{first.points}</span>
              </b>
            </p>
          )
        );
      })}
    </Board>
  );
}

const LETTERS_OF_ID = 5;

function PlayerName({ userId }: { readonly userId: string }) {
  const { data } = useProvider(tarvelinUserForDozeriProvider({ userId }));
  return data?.slug || userId.slice(0, LETTERS_OF_ID);
}
