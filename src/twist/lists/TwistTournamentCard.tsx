/*
 * Draws one show as a card: a strip of facts on top, the prize pool with the start time and the
 * join button in the middle, the length and the rounds below. The show is handed down whole, and
 * the parts take what they need from it through showFacts. The join button asks showAction, with
 * the player's own show and the server's time, what a tap may do, and that one answer picks its
 * label, its handler and its face. For staff, a show without an id also gets a key that asks the
 * server to compute its prizes again.
 */
import { memo } from 'react';
import { apiProvider } from '../../api/client.ts';
import { useContainer, useProvider } from '../../container/react.ts';
import { useNavigation } from '../../navigation/navigation.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { useServerTime } from '../../services/time/clock.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { GlyphKey } from '../../ui/controls/GlyphKey.tsx';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { showMessage } from '../../ui/layers/messages.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import { formatCompactNumber } from '../../ui/text/formatNumber.ts';
import { Money } from '../../ui/text/Money.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { useHasRole } from '../../user/roles.ts';
import { NO_MONEY } from '../../value/paise.ts';
import { ShowAhead } from '../data/ShowAhead.tsx';
import { ownShowProvider } from '../data/tournaments.ts';
import { openShowDrawer } from '../join/openShowDrawer.tsx';
import { recalculateTwistTournamentConfigPrizePool } from '../operations.ts';
import { RoundsBar } from '../rounds/RoundsBar.tsx';
import { type OpenShow, showAction, showFacts } from '../rules/openShows.ts';
import { prizePoolOf, roundWinnerCount } from '../rules/prizes.ts';
import { minutesOf } from '../rules/rounds.ts';
import { ShowStart } from '../ShowStart.tsx';
import css from './TwistTournamentCard.module.css';

/**
 * Shared by the card and its parts. The card sits in memo, which compares show by identity, so a
 * changed show has to arrive as a new object to be drawn anew.
 */
interface CardProps {
  readonly show: OpenShow;
}

/** One show of a list: who is in, what there is to win, when it begins, and the key that leads in. */
export const TwistTournamentCard = memo(({ show }: CardProps) => {
  const say = useText();
  // A show without an id is known here by its configuration alone, and only then is the staff key
  // for the prizes drawn, since that request names a configuration.
  const { id, configId, config, playerCount } = showFacts(show);
  return (
    <article className={classes(surface.board, css.card)}>
      <TournamentCardHeader show={show} />
      <div className={css.body}>
        <p className={css.pool}>
          {say('prizePool')}
          <Money amount={prizePoolOf(config, playerCount)} size="prize" />
        </p>
        <ShowStart show={show} className={css.start} />
        {id === undefined && <RefreshPrizesKey configId={configId} />}
        <TournamentCardJoinButton show={show} />
      </div>
      <TournamentCardFacts show={show} />
    </article>
  );
});

function TournamentCardHeader({ show }: CardProps) {
  const say = useText();
  const { config, playerCount } = showFacts(show);
  const { minPlayersToStart, bonusUsagePercentage, prizePoolConfig } = config;
  // The pool counts as guaranteed when it is backed for at least as many players as the show needs
  // to start: 10 against a minimum of 5 is, 3 against 5 is not.
  const isGuaranteed = prizePoolConfig.guaranteedMinPlayers >= minPlayersToStart;
  // The target never falls below the number already in: three players of a needed five read 3 / 5,
  // and seven read 7 / 7 rather than 7 / 5.
  const needed = Math.max(minPlayersToStart, playerCount);
  const players = isGuaranteed
    ? say.plain('twist.players', playerCount)
    : say.plain('twist.playersNeeded', playerCount, needed);
  // The share is kept as a fraction and shown as a percentage, so 0.25 reads 25%.
  const bonus = formatCompactNumber(bonusUsagePercentage * 100);
  // The first round speaks for all of them in this strip. Without rounds it is undefined, the
  // parts that describe it are left out, and the 0 for the winners is not shown.
  const [round] = config.rounds;
  const winners = round ? roundWinnerCount(round) : 0;
  return (
    <div className={classes(surface.inset, css.strip)}>
      <span role="img" aria-label={players}>
        <Picture name="things/friends.svg" width={24} />
        {isGuaranteed ? playerCount : `${playerCount} / ${needed}`}
      </span>
      {round && (
        <span>
          <Picture name="things/crown.svg" width={24} />
          {say('twist.top', winners)}
        </span>
      )}
      <span role="img" aria-label={say.plain('twist.bonusShare', bonus)}>
        <Picture name="things/bonus.svg" width={24} />
        {bonus}%
      </span>
      {isGuaranteed && (
        <span>
          <Picture name="things/shield.svg" width={24} />
          {say('twist.guaranteed')}
        </span>
      )}
      {round && (
        <span className={css.rules}>
          <span>{say('twist.gamePerRound')}</span>
          <span>{say('twist.winnersPerRound', winners)} </span>
          <span>{say('twist.secondsPerRound', round.playTimeInSeconds)}</span>
        </span>
      )}
    </div>
  );
}

/** Staff can have the prizes of a configuration computed anew. */
function RefreshPrizesKey({ configId }: { readonly configId: string }) {
  const say = useText();
  const container = useContainer();
  const isStaff = useHasRole('staff');
  // This return stands below the hooks because React needs the same hooks in each render, also
  // when the role changes.
  if (!isStaff) return null;
  // A failed request ends in reportFailure, so it does not reject the promise that the key gets
  // back. The answer itself is not used.
  const refresh = () =>
    container
      .read(apiProvider)
      .send(recalculateTwistTournamentConfigPrizePool, { configID: configId })
      .catch((error) => reportFailure(container, 'computing the prizes of a configuration', error));
  return (
    <GlyphKey
      glyph="refresh"
      kind="plain"
      label={say.plain('twist.refreshPrizes')}
      button="refreshPPD"
      onTap={refresh}
    />
  );
}

function TournamentCardFacts({ show }: CardProps) {
  const say = useText();
  const { config } = showFacts(show);
  const rounds = config.rounds.length;
  // When minutes and rounds are equal, the one large number serves both words: 9 rounds in 9
  // minutes. Otherwise the last line names its own figure, as with 9 rounds in 7 minutes.
  const minutes = minutesOf(config);
  return (
    <div className={css.facts}>
      <b>{rounds}</b>
      <p>
        <span>{say('twist.gamesWord')}</span>
        <span>{say('twist.roundsWord')}</span>
        <span>{minutes === rounds ? say('twist.minutesWord') : say('twist.minutes', minutes)}</span>
      </p>
      <RoundsBar config={config} />
    </div>
  );
}

function TournamentCardJoinButton({ show }: CardProps) {
  const say = useText();
  const container = useContainer();
  const navigation = useNavigation();
  const { id, config, isScheduled } = showFacts(show);
  // A scheduled show is weighed against the player's mega show, any other against the quick one.
  const own = useProvider(ownShowProvider({ type: isScheduled ? 'mega' : 'quick' }));
  // The answer depends on the time too, so the button can change while the show and the player's
  // own one stay the same.
  const way = useServerTime((now) => showAction(show, own, now));
  const isFree = config.entryFee === NO_MONEY;
  const joinFor = isFree
    ? say.plain('joinDrawer.joinFree')
    : say.plain('twist.joinFor', formatAmount(config.entryFee));
  // Keyed by the answer of showAction, as the actions below are, so a new answer needs an entry in
  // both. A view needs no label because its text says enough. A full show still displays its fee,
  // and only the label tells that it is full.
  const labels = { view: undefined, elsewhere: joinFor, join: joinFor, full: say.plain('twist.full') };
  // The elsewhere case looks just like join until it is tapped, and then only explains that the
  // player is already in. A full show has no handler at all.
  const actions = {
    view: () => navigation.push('tournamentPage', { id: id ?? '' }),
    elsewhere: () => showMessage(container, say.plain('twist.alreadyIn')),
    join: () => openShowDrawer(container, show, own),
    full: undefined,
  };
  return (
    <>
      <OutlinedButton width={150} button="joinTwistTournament" label={labels[way]} onTap={actions[way]}>
        {way === 'view' ? (
          say('twist.view')
        ) : isFree ? (
          say('joinDrawer.free')
        ) : (
          <Money amount={config.entryFee} />
        )}
      </OutlinedButton>
      {way === 'view' && id && <ShowAhead id={id} />}
    </>
  );
}
