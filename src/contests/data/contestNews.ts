import { Notifier } from '../../container/notifier.ts';
import { notifierFamily, provider } from '../../container/providers.ts';
import { tells } from '../../models/kit/partial.ts';
import { readServerNow } from '../../services/time/clock.ts';
import { equals } from '../../value/value.ts';
import { type Contest, layOver } from '../contest.ts';
import { withKnownStart } from '../rules/knownStart.ts';
import { addNews, newestOf, type Told } from '../rules/newsOrder.ts';
import { contestTopicsProvider } from './contestTopics.ts';

/** Returns the contest with everything that is known of it now. */
type Take = (contest: Contest, asked: number) => Contest;

/** Collects what requests and streams tell of contests, and passes it on to the screens that show them. */
export const contestNewsProvider = provider(
  'contestNewsProvider',
  (ref) => {
    const shown = new Map<string, Take>();
    const askedAt = new Map<string, number>();
    let last = 0;
    const nextRequest = () => ++last;
    function take(told: Contest, asked = nextRequest()): void {
      if (!told.id) return;
      const contest = withKnownStart(told, readServerNow(ref));
      const newest = shown.get(contest.id)?.(contest, asked) ?? contest;
      // Lists of the player's own contests count too: after signing in again, they get the push messages without
      // opening each contest.
      if (tells(newest, 'entry')) ref.read(contestTopicsProvider).update(newest);
    }
    return {
      take,
      /** Sends a request and takes the contests of its answer. A late answer does not undo newer news. */
      async learn<Answer>(
        ask: () => Promise<Answer>,
        contestsIn: (answer: Answer) => readonly Contest[],
      ): Promise<Answer> {
        const asked = nextRequest();
        const now = readServerNow(ref);
        const answer = await ask();
        for (const contest of contestsIn(answer)) {
          askedAt.set(contest.id, now);
          take(contest, asked);
        }
        return answer;
      },
      /** When the latest request was sent that has told of this contest. */
      askedAt: (id: string) => askedAt.get(id),
      /** Returns a function that ends the subscription. */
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
        if (!equals(newest, this.state)) this.state = newest;
        return this.state ?? newest;
      }),
    );
    return undefined;
  }
}

/** What has been learned of a contest while a screen shows it. It is forgotten when none does. */
export const newestContestProvider = notifierFamily('newestContestProvider', NewestContestNotifier);

/** A contest from a list, with the news laid over it. */
export const withNews = (listed: Contest, news: Contest | undefined): Contest =>
  news ? layOver(listed, news) : listed;

/** Whether everything is known that the contest's page shows. Lists ask for less. */
export const isWhole = (contest: Contest): boolean => tells(contest, 'mayLeave');
