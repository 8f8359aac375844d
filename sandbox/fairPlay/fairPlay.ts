import type { Account } from '../accounts/account.ts';
import { type Contest, isOver, type Player } from '../contests/contest.ts';
import { refuseWhen } from '../refusal.ts';
import type { World } from '../world.ts';
import { foulOf, fouls } from './fouls.ts';

interface Report {
  readonly reporterID: string;
  readonly reportedID: string;
  readonly reason: string;
}

type Verdict = 'good' | 'bad';

interface Case {
  readonly reports: Report[];
  readonly verdicts: Map<string, Verdict>;
}

/** All players are judged within this share of the review's time, and so before the prizes are paid. */
const DECIDED_WITHIN = 0.8;

/** Reports of players, and what the team finds out in a contest's review. */
export class FairPlay {
  readonly #cases = new Map<string, Case>();

  constructor(private readonly world: World) {}

  report(reporter: Account, contest: Contest, reportedID: string, reason: string): void {
    const reported = contest.players.get(reportedID);
    const standing = this.world.contests.standings(contest).find(({ player }) => player === reported);
    refuseWhen([
      [!contest.players.has(reporter.id), 'Only players of this tournament can report'],
      [!reported, 'This player is not in this tournament'],
      [reportedID === reporter.id, 'You cannot report yourself'],
      [!standing || standing.games === 0, 'This player has no points yet'],
      [standing?.points === 0 && standing.deducted === 0, 'This player has no points yet'],
    ]);
    const { reports } = this.#caseOf(contest);
    const isKnown = (one: Report) => one.reporterID === reporter.id && one.reportedID === reportedID;
    if (reports.some(isKnown)) return;
    reports.push({ reporterID: reporter.id, reportedID, reason });
    if (contest.state === 'in_review' || isOver(contest.state)) this.#judge(contest, reportedID);
  }

  /** The reports that this player has made. */
  reportsOf({ id }: Account, contest: Contest) {
    const { reports, verdicts } = this.#caseOf(contest);
    return reports
      .filter(({ reporterID }) => reporterID === id)
      .map(({ reportedID }) => {
        const verdict = verdicts.get(reportedID);
        return { reportedId: reportedID, possibleReviewCase: verdict ? { verdict } : null };
      });
  }

  /** Judges one player after the other: first those who were reported, then all others who cheat. */
  review(contest: Contest): void {
    const { scheduleVersion, endsAt, reviewEndsAt } = contest;
    const open = this.#openCases(contest);
    const gap = ((reviewEndsAt - endsAt) * DECIDED_WITHIN) / open.length;
    open.forEach((userID, place) => {
      this.world.events.at(endsAt + (place + 1) * gap, () => {
        if (contest.scheduleVersion === scheduleVersion) this.#judge(contest, userID);
      });
    });
  }

  /** Judges all remaining players, before the prizes are paid. */
  close(contest: Contest): void {
    for (const userID of this.#openCases(contest)) this.#judge(contest, userID);
  }

  /** What the team decides about a player, whatever they have done. */
  decide(contest: Contest, player: Player, verdict: Verdict): void {
    const { reports, verdicts } = this.#caseOf(contest);
    const { id } = player.account;
    verdicts.set(id, verdict);
    if (verdict === 'good') {
      // A player who was disqualified by mistake is told so.
      if (player.disqualification)
        this.world.pushes.toPlayer(id, { data: { type: 'stats-correction', verdict } });
      player.disqualification = undefined;
    } else {
      const reason = reports.find(({ reportedID }) => reportedID === id)?.reason;
      const foul = foulOf(contest, player.account) ?? fouls.find((one) => one.reason === reason) ?? fouls[1];
      player.disqualification = { banned: false, longReason: foul.description, reasons: [foul.finding] };
    }
    this.world.contests.changed(contest);
  }

  #openCases(contest: Contest): string[] {
    const { reports, verdicts } = this.#caseOf(contest);
    const cheats = [...contest.players.values()].filter(({ account }) => foulOf(contest, account));
    const all = [...reports.map(({ reportedID }) => reportedID), ...cheats.map(({ account }) => account.id)];
    return [...new Set(all)].filter((userID) => !verdicts.has(userID));
  }

  #judge(contest: Contest, userID: string): void {
    const player = contest.players.get(userID);
    if (!player || this.#caseOf(contest).verdicts.has(userID)) return;
    const isBad = player.disqualification !== undefined || foulOf(contest, player.account) !== undefined;
    this.decide(contest, player, isBad ? 'bad' : 'good');
  }

  #caseOf({ id }: Contest): Case {
    const known = this.#cases.get(id) ?? { reports: [], verdicts: new Map() };
    this.#cases.set(id, known);
    return known;
  }
}
