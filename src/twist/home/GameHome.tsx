import { useState } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { useNavigation } from '../../navigation/navigation.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { Row } from '../../ui/boards/Row.tsx';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { showMessage } from '../../ui/layers/messages.ts';
import { EmptyView } from '../../ui/lists/EmptyView.tsx';
import { ErrorRetryView } from '../../ui/lists/ErrorRetryView.tsx';
import { LogoLoader } from '../../ui/motion/LogoLoader.tsx';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import { useText } from '../../ui/text/useText.tsx';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { joinTournament } from '../data/joinTournament.ts';
import { tournamentDataNotifierProvider } from '../data/tournamentData.ts';
import { openTournamentsProvider, twistUserProvider } from '../data/tournaments.ts';
import { StagePage } from '../page/StagePage.tsx';
import type { TwistTournament } from '../records.ts';
import { ShowStart } from '../ShowStart.tsx';
import { askToJoin } from './askToJoin.tsx';
import css from './GameHome.module.css';

/** The live tournaments that wait for players, and those that the player is in. */
export default function GameHome() {
  const say = useText();
  const container = useContainer();
  const { data: open, status } = useProvider(openTournamentsProvider);
  const userId = useProvider(currentUserStateNotifierProvider, (user) => user?.id) ?? '';
  const { data: own } = useProvider(twistUserProvider({ id: userId }));
  const ownIds = [own?.instantTournamentId, own?.scheduledTournamentId].filter((id) => id != null);
  const others = open?.filter(({ id }) => !ownIds.includes(id ?? ''));
  return (
    <StagePage title={say('twist.title')}>
      {!others ? (
        status === 'error' ? (
          <ErrorRetryView onRetry={() => container.invalidate(openTournamentsProvider)} />
        ) : (
          <LogoLoader />
        )
      ) : (
        <Board className={css.list}>
          {ownIds.map((id) => (
            <OwnTournament key={id} id={id} />
          ))}
          {others.map((tournament) => (
            <Tournament key={tournament.id} tournament={tournament} />
          ))}
          {ownIds.length + others.length === 0 && <EmptyView title={say('twist.none')} />}
        </Board>
      )}
    </StagePage>
  );
}

function OwnTournament({ id }: { readonly id: string }) {
  const { tournament } = useProvider(tournamentDataNotifierProvider({ id }));
  return tournament && <Tournament tournament={tournament} isOwn />;
}

function Tournament({ tournament, isOwn }: { tournament: TwistTournament; isOwn?: boolean }) {
  const say = useText();
  const container = useContainer();
  const navigation = useNavigation();
  const [isJoining, setJoining] = useState(false);
  const { playerCount, config, startsAt } = tournament;
  const id = tournament.id ?? '';
  const fee = formatAmount(config.entryFee);

  const join = async () => {
    if (!(await askToJoin(container, fee))) return;
    setJoining(true);
    const outcome = await joinTournament(container, id);
    setJoining(false);
    if (outcome.kind === 'done') navigation.push('tournamentPage', { id });
    else showMessage(container, outcome.reason, { kind: 'error' });
  };
  return (
    <Row
      title={say('twist.playersIn', playerCount, config.maxPlayers)}
      text={startsAt === null ? <ShowStart tournament={tournament} /> : say('live')}
      end={
        isOwn ? (
          <OutlinedButton width={150} onTap={() => navigation.push('tournamentPage', { id })}>
            {say('twist.view')}
          </OutlinedButton>
        ) : (
          <OutlinedButton width={150} button="joinTwistTournament" busy={isJoining} onTap={join}>
            {say('twist.joinFor', fee)}
          </OutlinedButton>
        )
      }
    />
  );
}
