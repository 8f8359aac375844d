import { Notifier } from '../../container/notifier.ts';
import { notifierFamily, provider } from '../../container/providers.ts';
import { readServerNow } from '../../services/clock.ts';
import { equals } from '../../value/value.ts';
import { answerOf, Contest } from '../contest.ts';
import { withKnownStart } from '../rules/knownStart.ts';
import { addNews, newestOf, type Told } from '../rules/newsOrder.ts';
import { contestTopicsProvider } from './contestTopics.ts';

class NewestContestNotifier extends Notifier<Contest | undefined, { readonly id: string }> {
  #news: readonly Told[] = [];

  build(): Contest | undefined {
    return undefined;
  }

  take(contest: Contest, asked: number): void {
    const answer = answerOf(contest);
    this.#news = addNews(this.#news, { asked, answer });
    const isAll = this.#news.length === 1 && this.#news[0]?.answer === answer;
    const newest = isAll ? contest : Contest.read(newestOf(this.#news));
    if (!equals(newest, this.state, true)) this.state = newest;
  }
}

/** The newest that is known of a contest, for as long as somebody shows it. */
export const newestContestProvider = notifierFamily('newestContestProvider', NewestContestNotifier);

/** Everybody who learns something of a contest hands it over here. */
export const contestNewsProvider = provider(
  'contestNewsProvider',
  (ref) => {
    let last = 0;
    const mark = () => ++last;
    return {
      /** Called before asking, so that a late answer does not undo what was learned meanwhile. */
      mark,
      take(contest: Contest, asked = mark()): void {
        if (!contest.id) return;
        const newest = ref.notifier(newestContestProvider({ id: contest.id }));
        newest.take(withKnownStart(contest, readServerNow(ref)), asked);
        if (newest.state && isWhole(newest.state)) ref.read(contestTopicsProvider).update(newest.state);
      },
    };
  },
  { keepAlive: true },
);

/** Whether all is known that the contest's own page shows. Lists are told less. */
export const isWhole = (contest: Contest): boolean =>
  Object.hasOwn(answerOf(contest), 'leaveCashBattleEnabled');
