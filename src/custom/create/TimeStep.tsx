/*
 * Lets the host choose when the tournament starts and how long it lasts. The day chips and the
 * time wheels both edit the one start moment of the draft: each takes the present start, replaces
 * its own part and writes the result back through useChange. The duration is a separate field in
 * minutes. Nothing is held in local state, so what is shown follows from the draft and the
 * server's clock.
 */
import type { ReactNode } from 'react';
import { useProvider } from '../../container/react.ts';
import { daysBetween } from '../../contests/rules/startText.ts';
import { i18nNotifierProvider } from '../../services/language/localization.ts';
import { useServerTime } from '../../services/time/clock.ts';
import { Board } from '../../ui/boards/Board.tsx';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { Choice } from '../../ui/controls/Choice.tsx';
import { NumberWheel } from '../../ui/controls/NumberWheel.tsx';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { formatDate } from '../../ui/text/formatDate.ts';
import { markWords } from '../../ui/text/markWords.tsx';
import { ordinalSuffix } from '../../ui/text/ordinal.ts';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { startProvider, useChange, useDraft, useFault } from '../data/draftFields.ts';
import { atTime, daysFrom, MINUTE_STEP, onDayOf } from '../rules/start.ts';
import { DurationWheels } from './DurationWheels.tsx';
import { StepBar } from './StepBar.tsx';
import { StepSection } from './StepSection.tsx';
import css from './TimeStep.module.css';

/** The day, the time and the duration. */
export const TimeStep = () => (
  <Board className={css.board}>
    <StepBar step="time" />
    <TournamentDateSelection />
    <TournamentStartTimeSelection />
    <TournamentDurationSelection />
  </Board>
);

/**
 * How many days are offered, today included.
 */
const DAYS = 4;

/**
 * The row of day chips. It passes no field to StepSection, so a fault of the start appears once,
 * under the time wheels, though both sections change the same value.
 */
function TournamentDateSelection() {
  const say = useText();
  const start = useProvider(startProvider);
  // Today comes from the server's time, so a wrong clock on the phone does not shift the days on
  // offer.
  const today = useServerTime((now) => daysFrom(now, 1)[0]!);
  const change = useChange('start');
  return (
    <StepSection role="radiogroup" title={say('custom.date')}>
      <ChosenDay start={start} today={today} />
      <div className={css.days}>
        {daysFrom(today, DAYS).map((day) => (
          <TournamentDateChip
            key={day}
            day={day}
            isToday={day === today}
            isChosen={daysBetween(day, start) === 0}
            onTap={() => change({ startTime: onDayOf(start, day) })}
          />
        ))}
      </div>
    </StepSection>
  );
}

/** "Today: Thu, 12th Mar 2026" */
function ChosenDay({ start, today }: { start: number; today: number }) {
  // The date is formatted in two parts so that the ordinal suffix can stand between them: "Thu,
  // 12", then "th", then " Mar 2026". Hindi gets no suffix.
  const say = useText();
  const isHindi = useProvider(i18nNotifierProvider) === 'hi-IN';
  const suffix = isHindi ? '' : ordinalSuffix(new Date(start).getDate());
  const day = `${formatDate(start, 'EE, d', say.plain)}${suffix}${formatDate(start, ' MMM yyyy', say.plain)}`;
  // The distance in days is the index: 0 gives the text for today and 1 the one for tomorrow. For
  // other distances the key is undefined, and the date stands alone.
  const key = (['custom.todayIs', 'custom.tomorrowIs'] as const)[daysBetween(today, start)];
  return <p className={classes(text.bold, text.amber, css.chosen)}>{key ? say(key, day) : markWords(day)}</p>;
}

interface DateChipProps {
  readonly day: number;
  /**
   * Compared as an exact number, while isChosen counts days, since the start also carries a time
   * of day.
   */
  readonly isToday: boolean;
  readonly isChosen: boolean;
  readonly onTap: () => void;
}

function TournamentDateChip({ day, isToday, isChosen, onTap }: DateChipProps) {
  const say = useText();
  // Today's chip has a word of its own, the others the short weekday in capitals, such as "THU".
  const name = isToday ? say.plain('custom.todayChip') : formatDate(day, 'EE', say.plain).toUpperCase();
  return (
    <Choice
      isChosen={isChosen}
      onTap={onTap}
      className={classes(surface.key, !isChosen && surface.plain, css.day)}
    >
      <span className={surface.face}>
        <span className={classes(text.small, css.name)}>
          {markWords(name)}
          {isChosen && <Glyph name="check" />}
        </span>{' '}
        {formatDate(day, 'dd/MM', say.plain)}
      </span>
    </Choice>
  );
}

/**
 * The wheel for the hours counts through 24, while the text beside it uses the 12-hour form: a
 * start at 18:30 puts the wheel on 18 and reads "06:30 PM".
 */
function TournamentStartTimeSelection() {
  const say = useText();
  const start = useProvider(startProvider);
  const change = useChange('start');
  // The same id that StepSection gives to the message under the controls, so the wheels can refer
  // to it.
  const { id } = useFault('start');
  // Hours and minutes are read in the phone's time zone. Each wheel passes only its own part to
  // atTime, along with the present start.
  const time = new Date(start);
  return (
    <StepSection title={say('custom.start')} field="start">
      <Dials text={formatDate(start, 'hh:mm a', say.plain)}>
        <NumberWheel
          label={say.plain('custom.hours')}
          count={24}
          value={time.getHours()}
          faultId={id}
          onChange={(hours) => change({ startTime: atTime(start, { hours }) })}
        />
        <NumberWheel
          label={say.plain('custom.minutes')}
          count={60}
          step={MINUTE_STEP}
          value={time.getMinutes()}
          faultId={id}
          onChange={(minutes) => change({ startTime: atTime(start, { minutes }) })}
        />
      </Dials>
    </StepSection>
  );
}

/**
 * The wheels work on the total in minutes; hours and minutes are split here only for the text.
 */
function TournamentDurationSelection() {
  const say = useText();
  const change = useChange('duration');
  const duration = useDraft((info) => info.duration);
  const { id } = useFault('duration');
  // 95 minutes become 1 and 35. With 45 the hours are 0, and the text names the minutes alone.
  const [hours, minutes] = [Math.trunc(duration / 60), duration % 60];
  const lasts = hours > 0 ? say('custom.lastsHours', hours, minutes) : say('custom.lastsMinutes', minutes);
  return (
    <StepSection title={say('custom.duration')} field="duration">
      <Dials text={lasts}>
        <DurationWheels minutes={duration} faultId={id} onChange={(next) => change({ duration: next })} />
      </Dials>
    </StepSection>
  );
}

/** The chosen time, and beside it the wheels. */
const Dials = ({ text: set, children }: { text: ReactNode; children: ReactNode }) => (
  <div className={css.dials}>
    <output className={css.set}>{set}</output>
    <div className={css.drums}>{children}</div>
  </div>
);
