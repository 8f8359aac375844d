import { type FormEvent, type PointerEvent, useEffect, useState } from 'react';
import { control } from '../control.ts';
import { onUpdate, subscribeToSetting } from '../phone.ts';
import { secureStore } from '../secureStore.ts';
import { CONTROLS, type Control, TOGGLES, type Toggle } from './controls.ts';
import css from './DevicePanel.module.css';

const LONGEST_LOG = 300;

interface Line {
  readonly number: number;
  readonly source: string;
  readonly text: string;
}

/** What can be done by hand to the played phone and its backend, and what the app hands to the outside. */
export function DevicePanel() {
  const [lines, setLines] = useState<readonly Line[]>([]);
  const [filter, setFilter] = useState('');
  const log = (source: string, entry: unknown) => {
    const text = typeof entry === 'string' ? entry : JSON.stringify(entry);
    setLines((before) =>
      [{ number: (before[0]?.number ?? 0) + 1, source, text }, ...before].slice(0, LONGEST_LOG),
    );
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: the log only ever adds.
  useEffect(() => {
    const leave = [
      onUpdate<{ sink: string; entry: unknown }>('sink', ({ sink, entry }) => log(sink, entry)),
      onUpdate<{ operation: string; status: number; duration: number }>('request', (request) =>
        log('request', `${request.operation} ${request.status} ${Math.round(request.duration)} ms`),
      ),
    ];
    return () => {
      for (const stop of leave) stop();
    };
  }, []);
  const shown = lines.filter(({ source, text }) => `${source} ${text}`.includes(filter));

  return (
    <div className={css.panel}>
      <Accounts />
      <fieldset>
        {TOGGLES.map((toggle) => (
          <Switch key={toggle.label} {...toggle} />
        ))}
      </fieldset>
      {Object.entries(CONTROLS).map(([title, controls]) => (
        <fieldset key={title}>
          <legend>{title}</legend>
          {controls.map((each) => (
            <Command
              key={each.label}
              {...each}
              onAnswer={(answer) => answer !== null && log(each.command, answer)}
            />
          ))}
        </fieldset>
      ))}
      <fieldset>
        <legend>Turn the phone</legend>
        <TurnPad />
      </fieldset>
      <fieldset>
        <legend>Any command</legend>
        <AnyCommand onAnswer={(answer) => log('answer', answer)} />
      </fieldset>
      <input
        placeholder="Filter the log"
        value={filter}
        onChange={({ currentTarget }) => setFilter(currentTarget.value)}
      />
      <ol>
        {shown.map(({ number, source, text }) => (
          <li key={number} value={number}>
            <b>{source}</b> {text}
          </li>
        ))}
      </ol>
    </div>
  );
}

interface Account {
  readonly phone: string;
  readonly username: string;
  readonly about: string;
}

/** A tap on an account clears the phone's data and restarts the app signed in. */
function Accounts() {
  const [accounts, setAccounts] = useState<readonly Account[]>([]);
  useEffect(() => {
    control<Account[]>('listAccounts').then(setAccounts, () => {});
  }, []);
  const enter = async (phone: string) => {
    const session = await control('signIn', { phone });
    localStorage.clear();
    await secureStore.set('userIdRefresher', JSON.stringify(session));
    location.assign('/');
  };
  return (
    <fieldset>
      <legend>Sign in (any number works, the code is 123456)</legend>
      {accounts.map(({ phone, username, about }) => (
        <button key={phone} type="button" title={phone} onClick={() => enter(phone)}>
          <b>{username || phone}</b> {about}
        </button>
      ))}
    </fieldset>
  );
}

function Switch({ label, setting, on, off, atFirst }: Toggle) {
  const [isOn, setOn] = useState(atFirst);
  useEffect(
    () =>
      subscribeToSetting(setting, atFirst ? on : off, (value) =>
        setOn(JSON.stringify(value) === JSON.stringify(on)),
      ),
    [setting, on, off, atFirst],
  );
  return (
    <label>
      <input
        type="checkbox"
        checked={isOn}
        onChange={() => control('setPhone', { [setting]: isOn ? off : on })}
      />
      {label}
    </label>
  );
}

interface Answered {
  readonly onAnswer: (answer: unknown) => void;
}

function Command({ label, command, args, ask = {}, onAnswer }: Control & Answered) {
  const send = async (event: FormEvent<HTMLFormElement>) => {
    event.preventDefault();
    const typed = Object.fromEntries(new FormData(event.currentTarget));
    onAnswer(await control(command, { ...args, ...typed }));
  };
  return (
    <form onSubmit={send}>
      {Object.entries(ask).map(([name, first]) => (
        <input key={name} name={name} defaultValue={first} aria-label={name} />
      ))}
      <button type="submit">{label}</button>
    </form>
  );
}

const RADIANS_A_PIXEL = 1 / 200;

/** A side sinks when it is pressed: drag to where the phone shall lean. */
function TurnPad() {
  const turn = ({ buttons, movementX, movementY }: PointerEvent) =>
    buttons !== 0 &&
    control('tellPhone', {
      event: 'turn',
      data: { right: movementX * RADIANS_A_PIXEL, down: movementY * RADIANS_A_PIXEL },
    });
  return (
    <div
      className={css.pad}
      onPointerDown={(event) => event.currentTarget.setPointerCapture(event.pointerId)}
      onPointerMove={turn}
    />
  );
}

/** For what has no button of its own: a command and its arguments as JSON. */
function AnyCommand({ onAnswer }: Answered) {
  const [commands, setCommands] = useState<readonly string[]>([]);
  useEffect(() => {
    fetch('/sandbox/control')
      .then((answer) => answer.json())
      .then(setCommands, () => {});
  }, []);
  const send = async (event: FormEvent<HTMLFormElement>) => {
    event.preventDefault();
    const typed = new FormData(event.currentTarget);
    try {
      onAnswer(await control(String(typed.get('command')), JSON.parse(String(typed.get('args') || '{}'))));
    } catch (error) {
      onAnswer(String(error));
    }
  };
  return (
    <form onSubmit={send}>
      <select name="command" aria-label="Command">
        {commands.map((name) => (
          <option key={name}>{name}</option>
        ))}
      </select>
      <input name="args" placeholder='{"seconds": 60}' aria-label="Arguments" />
      <button type="submit">Send</button>
    </form>
  );
}
