/*
 * Draws the page on which a player picks a reason and reports somebody from a contest. The route
 * gives the contest and the player; the reasons, the choice and the player's own reports come from
 * providers. Reasons writes the choice into its provider, and ReportPage reads it there and hands
 * it to the action. Once the report is among the own reports, the page gives thanks and its button
 * has nothing left to do. Until there are reasons, NoReasons takes the place of the list.
 */
import { useEffect } from 'react';
import { useContainer, useNotifier, useProvider } from '../container/react.ts';
import type { ReportReason } from '../models/reports.ts';
import { useRoute } from '../navigation/navigation.ts';
import surface from '../ui/boards/surfaces.module.css';
import { classes } from '../ui/classes.ts';
import { AppBackButton } from '../ui/controls/AppBackButton.tsx';
import { Choice } from '../ui/controls/Choice.tsx';
import { OutlinedButton } from '../ui/controls/OutlinedButton.tsx';
import { ErrorRetryView } from '../ui/lists/ErrorRetryView.tsx';
import { LogoLoader } from '../ui/motion/LogoLoader.tsx';
import { Picture } from '../ui/pictures/Picture.tsx';
import { MarkupText } from '../ui/text/MarkupText.tsx';
import { markWords } from '../ui/text/markWords.tsx';
import text from '../ui/text/text.module.css';
import { useText } from '../ui/text/useText.tsx';
import { useAction } from '../user/actions/useAction.ts';
import { tarvelinUserForDozeriProvider } from '../user/basicUser.ts';
import { ownReportsNotifierProvider } from './ownReports.ts';
import css from './ReportPage.module.css';
import {
  explanationOf,
  reportPlayer,
  reportReasonsProvider,
  selectedReportReasonProvider,
} from './reportPlayer.ts';

/** Tells the team what another player has done. */
export default function ReportPage() {
  const say = useText();
  // What is left in seen, the points, rank and state, goes into the button's properties and not
  // into the report itself.
  const { id: contestId, userID: userId, ...seen } = useRoute('transparencyReportPopup').params;
  // Until this user has come, the title is drawn with an empty name.
  const { data: reported } = useProvider(tarvelinUserForDozeriProvider({ userId }));
  const { data: reasons } = useProvider(reportReasonsProvider);
  const reason = useProvider(selectedReportReasonProvider);
  // Looks for the key and not for its value: a report without a verdict is kept as null, and
  // testing the value would take it for no report. Reports that are marked on the phone count at
  // once, before the server has answered.
  const isReported = useProvider(ownReportsNotifierProvider({ contestId }), (reports) => userId in reports);
  // The action's keptAs is made of the contest and the user without the reason, so another choice
  // does not make it another report.
  const { isBusy, run } = useAction(reportPlayer, { contestId, userId, reason });
  return (
    <main className={css.page}>
      <div className={css.scene}>
        <Picture name={isReported ? 'places/reported.webp' : 'places/reporting.webp'} />
        <div className={css.back}>
          <AppBackButton />
        </div>
      </div>
      <section className={classes(surface.board, css.panel)}>
        <h1 className={classes(text.title, css.title)}>
          <MarkupText
            text={['contest.reporting.title']}
            items={[
              <span key="name" className={css.name}>
                {markWords(reported?.username ?? '')}
              </span>,
            ]}
          />
        </h1>
        {reasons ? <Reasons reasons={reasons} /> : <NoReasons />}
        {isReported && (
          <p className={css.thanks} role="status">
            <Picture name="things/done.svg" />
            <span>
              <b className={text.green}>{say('contest.reporting.thanks')}</b>
              <br />
              {say('contest.reporting.thanksMore')}
            </span>
          </p>
        )}
        <OutlinedButton
          width="wide"
          button="cashBattleReportUser"
          properties={{
            cashBattleID: contestId,
            reportedUserID: userId,
            reportedUserBP: seen.points,
            reportedUserRank: seen.rank,
            reportedUserReason: reason,
            contestState: seen.state,
          }}
          busy={isBusy}
          onTap={reasons && !isReported ? run : undefined}
        >
          <Picture name="things/warning.svg" className={css.sign} />
          {say('kit.report')}
        </OutlinedButton>
      </section>
    </main>
  );
}

function NoReasons() {
  const say = useText();
  const container = useContainer();
  // An error shows the view with the retry button; any other status here shows the loader.
  const hasFailed = useProvider(reportReasonsProvider, ({ status }) => status === 'error');
  const retry = () => container.invalidate(reportReasonsProvider);
  // The provider is kept alive, so its error outlasts the page it came on. The status is read from
  // the container and not taken from hasFailed, which would then have to be a dependency: each new
  // failure would start the next try by itself. As it is, a failure that comes while the page is
  // open waits for a tap on retry.
  useEffect(() => {
    // It may have been for an earlier report that they did not come.
    if (container.read(reportReasonsProvider).status === 'error') container.invalidate(reportReasonsProvider);
  }, [container]);
  return (
    <div className={css.waiting}>
      {hasFailed ? (
        <ErrorRetryView message={say('contest.reporting.reasonsFailed')} onRetry={retry} />
      ) : (
        <LogoLoader />
      )}
    </div>
  );
}

function Reasons({ reasons }: { readonly reasons: readonly ReportReason[] }) {
  const say = useText();
  // The choice begins as hacking and is kept alive, so there is a reason to send before anything
  // is tapped. That is why the report button waits for the list but not for a choice.
  const selected = useProvider(selectedReportReasonProvider);
  const selection = useNotifier(selectedReportReasonProvider);
  return (
    <div className={css.reasons} role="radiogroup" aria-label={say.plain('kit.report')}>
      {reasons.map(({ slug, reason }) => (
        <Choice
          key={slug}
          isChosen={reason === selected}
          className={classes(surface.cut, css.reason)}
          button="cashBattleReportUserReasonSelected"
          properties={{ selectedReason: reason }}
          onTap={() => {
            // ReportPage watches the same provider, so its action and the button's properties
            // carry the new reason from the next render on.
            selection.state = reason;
          }}
        >
          <i />
          <span>
            <b>{markWords(slug)}</b>
            <small>{say(explanationOf(reason))}</small>
          </span>
        </Choice>
      ))}
    </div>
  );
}
