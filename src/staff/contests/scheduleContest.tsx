import { useState } from 'react';
import { apiProvider } from '../../api/client.ts';
import type { Container } from '../../container/container.ts';
import { useContainer } from '../../container/react.ts';
import { ContestSchedulingOpts } from '../../models/inputs.ts';
import { readServerNow } from '../../services/time/clock.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { showPopup } from '../../ui/layers/popups.tsx';
import { formatDate } from '../../ui/text/formatDate.ts';
import text from '../../ui/text/text.module.css';
import { type Action, perform } from '../../user/actions/action.ts';
import css from '../menu/tool.module.css';
import { scheduleContests } from '../operations.ts';
import type { ConfigTemplates } from './configTemplate.ts';
import { kickOffAt } from './templateRules.ts';

interface Slot {
  readonly templateID: string;
  readonly kickOffTime: Temporal.ZonedDateTime;
}

/** No question is asked: choosing the time confirms it. */
const schedule: Action<Slot> = {
  name: 'scheduleContests',
  label: () => 'Schedule',
  role: 'staff',
  async send(container, slot) {
    const [startsAt] = await container
      .read(apiProvider)
      .send(scheduleContests, { options: ContestSchedulingOpts({ slots: [slot] }) });
    return startsAt != null;
  },
  says: ({ kickOffTime }, say) => `Starts at ${formatDate(kickOffTime, 'hh:mm a', say)}`,
};

/** Asks for the start time and schedules a contest from the template. */
export async function scheduleContestTemplate(container: Container, { id }: ConfigTemplates): Promise<void> {
  const at = await showPopup<number>(container, (popup) => <StartTimeForm onChoose={popup.close} />, {
    ratio: 1.5,
  });
  if (at === undefined) return;
  const kickOffTime = Temporal.Instant.fromEpochMilliseconds(at).toZonedDateTimeISO('UTC');
  await perform(container, schedule, { templateID: id, kickOffTime });
}

interface StartTimeFormProps {
  readonly onChoose: (at: number) => void;
}

function StartTimeForm({ onChoose }: StartTimeFormProps) {
  const container = useContainer();
  const [typed, setTyped] = useState(() => new Date(readServerNow(container)).toTimeString().slice(0, 5));
  const [hasPassed, setHasPassed] = useState(false);
  const choose = () => {
    const at = kickOffAt(typed, readServerNow(container));
    if (at === undefined) setHasPassed(true);
    else onChoose(at);
  };
  return (
    <div className={css.tool}>
      <h2 className={text.title}>Kick-off</h2>
      <input
        type="time"
        aria-label="Kick-off"
        className={css.select}
        value={typed}
        onChange={({ currentTarget }) => {
          setTyped(currentTarget.value);
          setHasPassed(false);
        }}
      />
      {hasPassed && (
        <p role="alert" className={text.red}>
          This time has passed. Choose a later one
        </p>
      )}
      <OutlinedButton width="text" onTap={typed ? choose : undefined}>
        Schedule
      </OutlinedButton>
    </div>
  );
}
