/*
 * Shows a banner while contests are about to pause or are paused. The state of the pause and its
 * window come from two providers, and the server's clock decides both the expected end and whether
 * a time needs its date. Before the pause the banner names its start; after that its end, or
 * "soon" if no end is known.
 */
import { useProvider } from '../../container/react.ts';
import { homeScreenContestNotifierProvider } from '../../contests/data/homeContests.ts';
import { pauseProvider } from '../../contests/data/pause.ts';
import { resumesAt } from '../../contests/rules/pauseAt.ts';
import type { Sentence } from '../../services/language/localization.ts';
import { useServerTime } from '../../services/time/clock.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { formatDate } from '../../ui/text/formatDate.ts';
import { MarkupText } from '../../ui/text/MarkupText.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import type { Moment } from '../../value/moment.ts';
import css from './PauseBanner.module.css';

const dayOf = (time: Moment) => formatDate(time, 'yyyy M d', () => '');

/** Announces a pause of all contests, and during one, its end. */
export function PauseBanner() {
  const say = useText();
  const pause = useProvider(pauseProvider);
  const window = useProvider(homeScreenContestNotifierProvider, ({ data }) => data?.rmgFeatures);
  const today = useServerTime(dayOf);
  // Stays null without a window or a known end, which selects the "soon" sentence below.
  const end = useServerTime((now) => (window && resumesAt(window, now)) ?? null);
  if (!pause || !window?.pausedAt) return null;

  // On 10 March, a time later that day reads like "06:30 PM", and one on the next day like "11
  // March, 06:30 PM".
  const clock = (time: Moment) =>
    formatDate(time, dayOf(time) === today ? 'hh:mm a' : 'd MMMM, hh:mm a', say.plain);
  const underWay: Sentence = end ? ['pause.backAt', clock(end)] : ['pause.backSoon'];
  return (
    <section className={classes(surface.cut, css.banner)} role="status">
      <Picture name="no_internet/maintenance_bg.webp" className={css.ground} />
      <Picture name="no_internet/maintenance.svg" className={css.tools} />
      <MarkupText
        text={pause === 'ahead' ? ['pause.ahead', clock(window.pausedAt)] : underWay}
        highlight={classes(text.amber, css.when)}
        className={css.words}
      />
    </section>
  );
}
