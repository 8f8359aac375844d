/*
 * Writes one line about a show, chosen by the state that `showStart` gives for the present server
 * time. A show that lacks players leaves early with the dotted waiting text. In the other states
 * one paragraph is drawn, with words from `textOf` and the state's name in `data-announced`. A
 * start that is counted down passes its moment on to `CountdownText`, while a 'wait' is a plain
 * length in seconds that is written out here.
 */
import { useServerTime } from '../services/time/clock.ts';
import { CountdownText } from '../ui/text/CountdownText.tsx';
import { countdownText } from '../ui/text/countdown.ts';
import { DottedWaitingText } from '../ui/text/DottedWaitingText.tsx';
import { formatDate } from '../ui/text/formatDate.ts';
import { markWords } from '../ui/text/markWords.tsx';
import { useText } from '../ui/text/useText.tsx';
import { type OpenShow, showStart } from './rules/openShows.ts';

/** When a show begins, or how many players it still needs. Of the player's own one: where it stands. */
export function ShowStart({ show, className }: { readonly show: OpenShow; readonly className?: string }) {
  const say = useText();
  const start = useServerTime((now) => showStart(show, now));
  if (start.kind === 'missing') {
    const words = say.plain('twist.waitingFor', start.players);
    return <DottedWaitingText text={words} {...(className && { className })} />;
  }
  return (
    <p className={className} data-announced={start.kind}>
      {textOf()}
    </p>
  );

  function textOf() {
    switch (start.kind) {
      case 'in':
        return say(
          'twist.startsIn',
          <b>
            <CountdownText target={start.startsAt} />
          </b>,
        );
      case 'today':
        return say('twist.startsAt', <b>{formatDate(start.startsAt, 'hh:mm a', say.plain)}</b>);
      case 'later':
        return say('twist.startsAt', <b>{formatDate(start.startsAt, 'dd MMM, hh:mm a', say.plain)}</b>);
      case 'running':
        return say('twist.round', start.round, start.rounds);
      case 'over':
        return say('contest.over');
      // There is no moment to count towards here, so the length stands still. The pattern cuts a
      // last unit that is zero: "5m 0s" would become "5m", while "5m 10s" stays whole.
      case 'wait':
        return say(
          'twist.willStartIn',
          <b>{markWords(countdownText(start.seconds, say.plain('kit.timeUnits')).replace(/ 0\D+$/, ''))}</b>,
        );
      default:
        return say('twist.startsSoon');
    }
  }
}
