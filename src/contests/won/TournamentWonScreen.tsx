/*
 * Shows how a contest has ended for the player. The contest comes with the route and passes
 * through `useNewest`; its entry then decides between the view for those thrown out and the
 * celebration with sound, confetti and the result card. The card takes what is particular to this
 * screen as children: a host's earnings and the key to the home screen.
 */
import { useEffect } from 'react';
import { useNavigation, useRoute } from '../../navigation/navigation.ts';
import { useOwnSounds } from '../../services/sound/sound.ts';
import { classes } from '../../ui/classes.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { ConfettiBurst } from '../../ui/motion/ConfettiBurst.tsx';
import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import { Place } from '../../ui/pictures/Place.tsx';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import type { Contest } from '../contest.ts';
import { useIsHost } from '../data/useIsHost.ts';
import { useNewest } from '../data/useNewest.ts';
import { useHostEarnings } from '../host/hostEarnings.ts';
import { mapOf } from '../rules/maps.ts';
import { badges, ContestResultCard } from './ContestResultCard.tsx';
import { ThrownOutView } from './ThrownOutView.tsx';
import css from './TournamentWonScreen.module.css';

/**
 * Keyed by what `mapOf` returns. Maps without a picture here get the island, so a new map works
 * before it has one of its own.
 */
const PLACES: Readonly<Record<string, PictureName>> = {
  livik: 'places/won_ridge.svg',
  nusa: 'places/won_desert.svg',
};

/**
 * The pictures of the celebration. Those in `PLACES` are taken over by themselves, but another
 * picture added to `Won` has to be added here by hand.
 */
export const firstPictures: readonly PictureName[] = [
  'places/won_island.svg',
  ...Object.values(PLACES),
  'places/papers.svg',
  'people/hold_bust.svg',
  'svgs/confetti.svg',
  ...badges,
];

/** Players up to this rank are invited to join another contest; the others, to play more. */
const LAST_TOP_RANK = 10;

/** Tells the player once how a contest has ended, before a picture of its map. */
export default function TournamentWonScreen() {
  const contest = useNewest(useRoute('tournamentWonCrowningScreen').extra.contest);
  const verdict = contest.entry?.dqData;
  // `Won` is a component of its own so that its hooks run only for players without a verdict:
  // nobody who was thrown out hears the crowning sound.
  return verdict ? <ThrownOutView isBanned={verdict.banned} /> : <Won contest={contest} />;
}

function Won({ contest }: { readonly contest: Contest }) {
  const say = useText();
  const navigation = useNavigation();
  const isHost = useIsHost(contest);
  const { play } = useOwnSounds();
  // Plays once the screen has appeared, and not again on later renders as long as `play` stays the
  // same function.
  useEffect(() => {
    play('crowning');
  }, [play]);

  // −1 stands for a missing entry. Like 0 it fails the test for ranks 1 to 10 below, which
  // therefore checks both ends.
  const rank = contest.entry?.rank ?? -1;
  const map = mapOf(contest);
  return (
    <main className={css.page}>
      <Place name={PLACES[map] ?? 'places/won_island.svg'} />
      <Picture name="places/papers.svg" className={css.papers} />
      <h1 className={classes(text.mega, text.inked, css.title)}>{say('contest.heyChampion')}</h1>
      <div className={css.burst}>
        <ConfettiBurst />
      </div>
      <div className={css.foot}>
        <Picture name="people/hold_bust.svg" className={css.player} />
        <ContestResultCard contest={contest}>
          {isHost && <HostEarnings contest={contest} />}
          <OutlinedButton width="wide" button="gotToHomeScreen" onTap={() => navigation.go('home')}>
            {say(rank >= 1 && rank <= LAST_TOP_RANK ? 'contest.joinAnother' : 'contest.playMore')}
          </OutlinedButton>
        </ContestResultCard>
      </div>
    </main>
  );
}

/** What the tournament has brought its host beside their prize. */
function HostEarnings({ contest }: { readonly contest: Contest }) {
  // The earnings are read by a hook, which cannot be called under a condition. As a component of
  // its own, this is mounted for hosts only, and so is the hook.
  const say = useText();
  return (
    <p className={text.bold}>
      {say('custom.yourEarnings')}{' '}
      <Money amount={useHostEarnings(contest)} size="mid" className={text.green} />
    </p>
  );
}
