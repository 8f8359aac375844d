import { Notifier } from '../../container/notifier.ts';
import { notifierFamily, provider } from '../../container/providers.ts';
import { tells } from '../../models/kit/partial.ts';
import { readServerNow } from '../../services/time/clock.ts';
import { equals } from '../../value/value.ts';
import { type Contest, layOver } from '../contest.ts';
import { withKnownStart } from '../rules/knownStart.ts';
import { addNews, newestOf, type Told } from '../rules/newsOrder.ts';
import { contestTopicsProvider } from './contestTopics.ts';

/** Gives back the contest as it is known now. */
type Take = (contest: Contest, asked: number) => Contest;

/** Everybody who learns something of a contest hands it over here. */
export const contestNewsProvider = provider(
  'contestNewsProvider',
  (ref) => {
    const shown = new Map<string, Take>();
    let last = 0;
    const mark = () => ++last;
    function take(told: Contest, asked = mark()): void {
      if (!told.id) return;
      const contest = withKnownStart(told, readServerNow(ref));
      const newest = shown.get(contest.id)?.(contest, asked) ?? contest;
      // A list of the player's own is enough: who signs in anew is called to their start without opening them.
      if (tells(newest, 'entry')) ref.read(contestTopicsProvider).update(newest);
    }
    return {
      take,
      /** Asks, and takes what the answer tells. A late one does not undo what was learned meanwhile. */
      async learn<Answer>(
        ask: () => Promise<Answer>,
        contestsIn: (answer: Answer) => readonly Contest[],
      ): Promise<Answer> {
        const asked = mark();
        const answer = await ask();
        for (const contest of contestsIn(answer)) take(contest, asked);
        return answer;
      },
      /** Returns how to stop. */
      subscribe(id: string, take: Take): () => void {
        shown.set(id, take);
        return () => shown.delete(id);
      },
    };
  },
  { keepAlive: true },
);

class NewestContestNotifier extends Notifier<Contest | undefined, { readonly id: string }> {
  #news: readonly Told[] = [];

  build(): Contest | undefined {
    this.ref.onDispose(
      this.ref.read(contestNewsProvider).subscribe(this.key.id, (contest, asked) => {
        this.#news = addNews(this.#news, { asked, contest });
        const newest = newestOf(this.#news);
        if (!equals(newest, this.state, true)) this.state = newest;
        return this.state ?? newest;
      }),
    );
    return undefined;
  }
}

/** What has been learned of a contest since somebody shows it. Forgotten when nobody does. */
export const newestContestProvider = notifierFamily('newestContestProvider', NewestContestNotifier);

/** Lays the news over what a list has given. */
export const withNews = (listed: Contest, news: Contest | undefined): Contest =>
  news ? layOver(listed, news) : listed;

/** Whether all is known that the contest's own page shows. Lists are told less. */
export const isWhole = (contest: Contest): boolean => tells(contest, 'mayLeave');
