import { apiProvider } from '../api/client.ts';
import { futureProvider } from '../container/providers.ts';
import { useContainer, useProvider } from '../container/react.ts';
import { useNavigation } from '../navigation/navigation.ts';
import { reportFailure } from '../services/log/errorReporter.ts';
import { Board } from '../ui/boards/Board.tsx';
import { classes } from '../ui/classes.ts';
import { OutlinedButton } from '../ui/controls/OutlinedButton.tsx';
import { ErrorRetryView } from '../ui/lists/ErrorRetryView.tsx';
import { LogoLoader } from '../ui/motion/LogoLoader.tsx';
import { Money } from '../ui/text/Money.tsx';
import { currentUserStateNotifierProvider } from '../user/currentUser.ts';
import css from './DogfoodLeaderboardPage.module.css';
import { dogFoodLeaderboard } from './operations.ts';
import { StaffPage } from './StaffPage.tsx';

const dogfoodLeaderboardProvider = futureProvider('dogfoodLeaderboardProvider', async (ref) => {
  try {
    return await ref.read(apiProvider).send(dogFoodLeaderboard, {});
  } catch (error) {
    reportFailure(ref, 'fetching the leads leaderboard', error);
    throw error;
  }
});

/** The leaderboard of the players who lead others. */
export default function DogfoodLeaderboardPage() {
  const container = useContainer();
  const navigation = useNavigation();
  const ownId = useProvider(currentUserStateNotifierProvider, (user) => user?.id);
  const { data: leads, status } = useProvider(dogfoodLeaderboardProvider);
  return (
    <StaffPage title="Dogfood Leaderboard">
      <table className={css.table}>
        <thead>
          <tr>
            <th>User</th>
            <th>Points</th>
            <th>Win</th>
            <th>Contest</th>
          </tr>
        </thead>
        <tbody>
          {leads?.map(({ user, points, winnings, contestPlayed }) => (
            <tr key={user.id} className={classes(user.id === ownId && css.own)}>
              <td>{user.username}</td>
              <td>{points}</td>
              <td>
                <Money amount={winnings} />
              </td>
              <td>{contestPlayed}</td>
            </tr>
          ))}
        </tbody>
      </table>
      {status === 'loading' && !leads && <LogoLoader />}
      {status === 'error' && (
        <ErrorRetryView onRetry={() => container.invalidate(dogfoodLeaderboardProvider)} />
      )}
      <Board roomy className={css.welcome}>
        <b>Welcome to the Leads Leaderboard</b>
        <p>It's time to play and win!</p>
        <OutlinedButton onTap={() => navigation.popOrGoHome()}>Play Now</OutlinedButton>
      </Board>
    </StaffPage>
  );
}
