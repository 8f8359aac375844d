/*
 * Puts two buttons on home, one to create a tournament and one to join by code, and below them the
 * tournaments that the player has created. The whole section stands behind a switch. The list of
 * own tournaments is mounted, and so its provider first read here, only after the section has come
 * into view. From then on two hooks invalidate that provider: one at the turn of a contest, the
 * other when the player comes back to home or to the app.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { ContestCardList } from '../../contests/card/ContestCardList.tsx';
import { useReloadAtTurn } from '../../contests/data/useReloadAtTurn.ts';
import { CreatorEarningsCard } from '../../contests/host/CreatorEarningsCard.tsx';
import { useNavigation, usePageAhead, usePageEvents, usePreparedPage } from '../../navigation/navigation.ts';
import { useSwitch } from '../../services/config/config.ts';
import { onCatchUp } from '../../services/phone/onCatchUp.ts';
import { Board } from '../../ui/boards/Board.tsx';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { usePreparedPictures } from '../../ui/pictures/usePreparedPictures.ts';
import { markWords } from '../../ui/text/markWords.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { ownTournamentsProvider } from '../data/ownTournaments.ts';
import css from './CustomContestSection.module.css';

/** Keys to create or join a players' tournament, and the tournaments that the player has created. */
export function CustomContestSection() {
  const isOn = useSwitch('enable_custom_contest');
  // Stall is a component of its own so that its hooks, the observer among them, run only while the
  // switch is on.
  return isOn ? <Stall /> : null;
}

function Stall() {
  const say = useText();
  const navigation = useNavigation();
  const way = usePageAhead<HTMLDivElement>('createCustomContest');
  const prepared = usePreparedPage('joinCustomContest');
  const section = useRef<HTMLElement>(null);
  // Goes from false to true once and never back, so scrolling away does not unmount the list.
  const [wasSeen, setWasSeen] = useState(false);
  useEffect(() => {
    // The player's tournaments load only when this section is visible.
    const sight = new IntersectionObserver((seen) => {
      // An observer also reports right after observe(), even for a section that is still off the
      // screen. Without this check the list would load at once.
      if (!seen.some(({ isIntersecting }) => isIntersecting)) return;
      setWasSeen(true);
      // One sighting is enough, so the observer ends here and not only at unmount.
      sight.disconnect();
    });
    // The ref is filled by now: effects run after the elements are in the page, and Stall renders
    // its section in every case.
    sight.observe(section.current!);
    // Covers a section that is removed before it was ever seen. A second disconnect after a
    // sighting does nothing.
    return () => sight.disconnect();
  }, []);
  return (
    <section ref={section} className={css.section}>
      <Board>
        <div ref={prepared} className={classes(surface.inset, css.street)}>
          <Picture name="custom/terrace.webp" className={css.place} />
          <Picture name="custom/stall_preview.svg" className={css.stall} />
        </div>
        <div ref={way} className={css.way}>
          <OutlinedButton width="wide" onTap={() => navigation.push('createCustomContest')}>
            {say('custom.createAndEarn')}
          </OutlinedButton>
          <OutlinedButton kind="plain" width="wide" onTap={() => navigation.push('joinCustomContest')}>
            {say('custom.joinByCode')}
          </OutlinedButton>
        </div>
      </Board>
      {wasSeen && <OwnTournaments />}
    </section>
  );
}

/** The pictures of the page of an own tournament. */
const nextPictures = ['custom/stall_host.svg'] as const;

function OwnTournaments() {
  const say = useText();
  const container = useContainer();
  usePreparedPictures(nextPictures);
  const { status, data: own = [] } = useProvider(ownTournamentsProvider);
  // An empty list counts as "no host" only when it has really arrived. While it loads or after it
  // failed, nobody knows yet, so coming back still reloads. A player with a loaded, empty list
  // causes no request on each return.
  useCatchUp(own.length > 0 || status !== 'data');
  useReloadAtTurn(own, () => container.invalidate(ownTournamentsProvider));
  // This return stands below the hooks, so they keep running while nothing is drawn, and a later
  // reload can still bring the list up.
  if (own.length === 0) return null;
  return (
    <section aria-label={say.plain('custom.own')}>
      <h2 className={classes(text.title, css.title)}>{say('custom.own')}</h2>
      <ContestCardList
        contests={own}
        above={({ name }) => name && <h3 className={classes(text.bold, css.name)}>{markWords(name)}</h3>}
        below={(contest) => <CreatorEarningsCard contest={contest} />}
      />
    </section>
  );
}

/** Reloads the tournaments when home or the app comes back into view: players may have joined meanwhile. */
function useCatchUp(mayBeHost: boolean): void {
  const container = useContainer();
  const navigation = useNavigation();
  // An effect event reads the mayBeHost and navigation of the latest render. The subscription
  // below can therefore stay in place when they change, and still does not act on old values.
  const catchUp = useEffectEvent(() => {
    // When the app comes back while another page covers home, nothing is reloaded. The 'uncovered'
    // event does it once home shows again.
    if (mayBeHost && navigation.isOnTop('home')) container.invalidate(ownTournamentsProvider);
  });
  usePageEvents((event) => event === 'uncovered' && catchUp());
  // What onCatchUp returns goes to React as the effect's cleanup, so the braces must not be added
  // without a return.
  useEffect(() => onCatchUp(container, () => catchUp()), [container]);
}
