/*
 * Builds an invitation as plain text around a link to the contest. A player's own tournament with
 * a code gets several lines, less those whose values are unknown; any other contest gets one text
 * with its game, pool and link. The date may read as today or tomorrow, so the result holds only
 * for the `now` it was built with.
 */
import { LINK_HOST } from '../../services/config/hosts.ts';
import type { Texts } from '../../services/language/localization.ts';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import { formatDate } from '../../ui/text/formatDate.ts';
import { ordinalSuffix } from '../../ui/text/ordinal.ts';
import { INDIA_AHEAD_MS, indianDayOf } from '../../value/indianDay.ts';
import { epochOf, MINUTE_MS } from '../../value/moment.ts';
import type { Contest } from '../contest.ts';
import { prizePool, prizesOf } from '../rules/prizes.ts';

/** Opens the contest's page, with its code. */
function linkTo({ id, privateCode }: Contest): string {
  // `join()` puts a comma between the pairs, as in id:42,privateCode:PATANG.
  const pairs = [`id:${id}`, ...(privateCode ? [`privateCode:${privateCode}`] : [])];
  return `https://${LINK_HOST}/tournament/?deep_link_sub2=${pairs.join()}`;
}

/** The moment at which the phone's own clock shows what clocks in India show at `time`. */
const asInIndia = (time: number): number =>
  time + INDIA_AHEAD_MS + new Date(time).getTimezoneOffset() * MINUTE_MS;

function dateLabel(start: number, now: number, say: Texts): string {
  const days = indianDayOf(start) - indianDayOf(now);
  if (days === 0) return say('share.today');
  if (days === 1) return say('share.tomorrow');
  // The days above are compared by the true moments; only what is printed is shifted. `getDate`
  // reads the phone's zone, so for a phone in New York in winter 5:30 + 5:00 = 10:30 hours are
  // added first.
  const shown = asInIndia(start);
  const day = new Date(shown).getDate();
  const [weekday, month] = ['EEE', 'MMM yyyy'].map((pattern) => formatDate(shown, pattern, say));
  return `${weekday}, ${day}${ordinalSuffix(day)} ${month}`;
}

/** What a friend is sent. They read it on another phone, so its time is that of India. */
export function invitationOf(contest: Contest, now: number, say: Texts): string {
  const { mode, privateCode, name, startsAt, game } = contest;
  const link = linkTo(contest);
  const pool = formatAmount(prizePool(contest));
  if (mode !== 'userCreated' || !privateCode) {
    return say('share.plain', game?.name ?? 'bgmi', pool, link);
  }
  const first = prizesOf(contest)[0]?.cashReward;
  // Stays null when there is no start, which drops both the time and the date line below.
  const start = startsAt && epochOf(startsAt);
  return [
    say('share.own', link, privateCode),
    say('share.name', name || say('contest.customName')),
    say('share.pool', pool),
    ...(first === undefined ? [] : [say('share.first', formatAmount(first))]),
    ...(start == null
      ? []
      : [
          say('share.time', formatDate(asInIndia(start), 'hh:mm a', say)),
          say('share.date', dateLabel(start, now, say)),
        ]),
  ].join('\n');
}
