import { wait } from '../../value/wait.ts';

/**
 * The browser's end of the phone that the sandbox plays. Every port of this folder stands on these few
 * functions, so that each can be told to fail, to be late or to stay silent, and leaves its traces in a sink.
 */

type Settings = Readonly<Record<string, unknown>>;
type Fault = 'fail' | 'silent' | { readonly late: number };

let settings: Settings = {};
const listeners = new Set<(settings: Settings) => void>();

const load = (): Promise<void> =>
  fetch('/sandbox/phone', { signal: AbortSignal.timeout(1000) })
    .then((answer) => answer.json())
    .then(take, () => {});

/**
 * The settings are there before the first port answers; without a sandbox the phone is an ordinary one. Loaded a
 * moment later: with developer tools open, a request during start-up makes the browser parse the whole script again.
 */
const ready = Promise.resolve().then(load);

function take(next: Settings): void {
  settings = next;
  for (const listener of [...listeners]) listener(settings);
}

// Only then: the first view need not wait for a second connection.
ready.then(() => onUpdate<Settings>('phone', take));

let updates: EventSource | undefined;

/** All news from the sandbox share one connection. */
export function onUpdate<T>(topic: string, listener: (data: T) => void): () => void {
  updates ??= new EventSource('/sandbox/updates');
  const take = (event: MessageEvent<string>) => listener(JSON.parse(event.data));
  updates.addEventListener(topic, take);
  return () => updates?.removeEventListener(topic, take);
}

/** Calls each time the connection for updates opens, since earlier updates were missed. */
export function onUpdatesOpen(listener: () => void): void {
  updates ??= new EventSource('/sandbox/updates');
  updates.addEventListener('open', listener);
  if (updates.readyState === EventSource.OPEN) listener();
}

/** Follows a setting, beginning with its present value. */
export function subscribeToSetting<T>(name: string, fallback: T, listener: (value: T) => void): () => void {
  let last: unknown;
  const look = (now: Settings) => {
    const value = now[name] ?? fallback;
    if (JSON.stringify(value) === JSON.stringify(last)) return;
    last = value;
    listener(value as T);
  };
  listeners.add(look);
  ready.then(() => listeners.has(look) && look(settings));
  return () => listeners.delete(look);
}

export async function setting<T>(name: string, fallback: T): Promise<T> {
  await ready;
  return (settings[name] as T) ?? fallback;
}

/** Something that happens to the phone once, such as a link that is opened. */
export const onPhoneEvent = <T>(event: string, listener: (data: T) => void): (() => void) =>
  onUpdate<{ event: string; data: T }>('phone-event', (news) => news.event === event && listener(news.data));

/** The port's fault. While that is silence, this waits until the sandbox changes it. */
const faultOf = (port: string): Promise<Exclude<Fault, 'silent'> | undefined> =>
  new Promise((resolve) => {
    const look = () => {
      const fault = (settings.faults as Record<string, Fault> | undefined)?.[port];
      if (fault === 'silent') return;
      listeners.delete(look);
      resolve(fault);
    };
    listeners.add(look);
    look();
  });

/** Answers as a port would: late, with a failure, or not at all, if the setting "faults" says so. */
export async function answerAs<T>(port: string, answer: () => T | Promise<T>): Promise<T> {
  await ready;
  const fault = await faultOf(port);
  if (fault === 'fail') throw new Error(`${port} failed, as the sandbox was told`);
  if (fault) await wait(fault.late);
  return answer();
}

let waiting: { sink: string; entry: unknown }[] = [];
let sent: Promise<void> = Promise.resolve();

/** A real phone takes note without a request, so this one must not hold up the answer to a tap. */
const UNTIL_PAINTED_MS = 100;

/** Leaves a trace in one of the sandbox's sinks, in order. Settles when it is there. */
export function record(sink: string, entry: unknown): Promise<void> {
  if (waiting.push({ sink, entry }) === 1) sent = sent.then(() => wait(UNTIL_PAINTED_MS)).then(send);
  return sent;
}

async function send(): Promise<void> {
  const body = JSON.stringify(waiting);
  waiting = [];
  await fetch('/sandbox/phone', { method: 'POST', body, keepalive: body.length < 60_000 }).catch(() => {});
}
