/*
 * Runs the app's container in the test process, with the sandbox's handler in place of a server.
 * `TestPhone` builds the platform's ports from plain maps, sets and stubs and overrides the
 * providers with them. A test usually calls `signIn`, then `start`, and afterwards moves the clock
 * with `pass` or lets promises finish with `settle`. The requests of the app and of its document
 * mirror both end in `sandbox.handle`, after asking the phone whether it is online.
 */
import { vi } from 'vitest';
import { KABIR } from '../../sandbox/accounts/players.ts';
import { createSandbox } from '../../sandbox/createSandbox.ts';
import type { Received } from '../../sandbox/faults.ts';
import type { LedgerLine } from '../../sandbox/ledger/ledger.ts';
import type { Sandbox } from '../../sandbox/sandbox.ts';
import { startSession } from '../auth/session/startSession.ts';
import { type Container, override } from '../container/container.ts';
import { createHttp, httpProvider } from '../platform/http.ts';
import { type Platform, platformProvider } from '../platform/platform.ts';
import type { DocumentVersion } from '../platform/sandbox/documentChange.ts';
import { createDocumentMirror } from '../platform/sandbox/documentMirror.ts';
import { hosted } from '../platform/sandbox/hosted.ts';
import { deviceIdProvider, packageInfoProvider } from '../services/config/appInfo.ts';
import { createAppContainer } from '../services/session/appContainer.ts';
import { type Preferences, preferencesServiceProvider } from '../services/storage/preferences.ts';
import { preferencesIn } from './preferences.ts';

/**
 * Taken while the module loads, so that fake timers installed later do not replace it. With a
 * faked `setImmediate`, `settle` would wait for a clock that nobody moves.
 */
const realImmediate = setImmediate;

/** Runs all pending promises, without moving the clock. */
export async function settle(): Promise<void> {
  // Each turn of the event loop also empties the queue of promises. One turn is not enough for
  // work that passes through several tasks, such as reading a body; a chain that needs more than
  // twenty is still unfinished on return.
  for (let turn = 0; turn < 20; turn += 1) await new Promise((resolve) => realImmediate(resolve));
}

/** Moves the clock of the test and of the sandbox, and lets answers arrive meanwhile. */
export async function pass(milliseconds: number): Promise<void> {
  // Needs fake timers that also cover `Date`, as the end is measured on the faked clock. With 0
  // milliseconds the loop is skipped and only pending promises run.
  const end = Date.now() + milliseconds;
  await settle();
  while (Date.now() < end) {
    // Goes in steps of at most 100 ms, so 250 ms become 100, 100 and 50. The `settle` after each
    // step lets an answer arrive and set new timers before the clock moves on; one big jump would
    // run past them.
    await vi.advanceTimersByTimeAsync(Math.min(100, end - Date.now()));
    await settle();
  }
}

/**
 * The app without its screens, against the sandbox's own handler. `store` and `preferences` are what the
 * phone keeps: hand them to another phone to see the app after a restart.
 */
export class TestPhone {
  readonly sandbox: Sandbox;
  readonly store: Map<string, string>;
  readonly container: Container;
  readonly preferences: Preferences;
  /** Names of the events that went out. */
  readonly events: string[] = [];
  /**
   * Filled by the `connectivity` port and called by `setNetwork`. As a set, it calls a listener
   * once even if it was added twice.
   */
  readonly #networkListeners = new Set<(isOnline: boolean) => void>();
  readonly #lifeListeners = new Set<(isInForeground: boolean) => void>();
  /**
   * Handed on as a function and not as a value, so each request sees the state of its own moment.
   */
  #isOnline = true;

  constructor({
    sandbox = createSandbox(),
    store = new Map<string, string>(),
    preferences = preferencesIn(),
    platform = {} as Partial<Platform>,
  } = {}) {
    this.sandbox = sandbox;
    this.store = store;
    this.preferences = preferences;
    // The `platform` argument is spread in last and replaces whole ports, not single methods. A
    // test that passes its own `connectivity` therefore gets no calls from `setNetwork`, although
    // requests still fail while the phone is offline.
    const ports: Partial<Platform> = {
      secureStore: {
        // `??` turns only a missing key into null; a stored empty text stays as it is.
        get: async (key) => store.get(key) ?? null,
        set: async (key, value) => void store.set(key, value),
        remove: async (key) => void store.delete(key),
      },
      connectivity: {
        subscribe: (listener) => {
          this.#networkListeners.add(listener);
          // A new listener hears the current state at once and need not wait for the first change.
          listener(this.#isOnline);
          return () => this.#networkListeners.delete(listener);
        },
      },
      fingerprint: {
        init: async () => {},
        get: async () => ({ visitorId: 'this-phone', requestId: 'request-1' }),
      },
      links: {
        initial: async () => undefined,
        onLink: () => () => {},
        canOpen: async () => true,
        open: async () => {},
      },
      appLife: {
        onForegroundChange: (listener) => {
          this.#lifeListeners.add(listener);
          return () => this.#lifeListeners.delete(listener);
        },
        onBack: () => () => {},
        leave: async () => {},
      },
      documents: { database: documentsOf(sandbox, () => this.#isOnline) },
      crashReporter: { collect: async () => {}, record: async () => {}, setUserIdentifier: async () => {} },
      timeSource: {
        cutToMs: 1,
        // Asking for the time fails at once, so no test depends on a real time server.
        ask: () => Promise.reject(new Error('No time server')),
        onSet: () => () => {},
      },
      notifications: {
        createChannels: async () => {},
        show: async () => {},
        clear: async () => {},
        onTap: () => () => {},
      },
      windows: { ownName: '', hold: async () => ({ hadToWait: false, release() {} }) },
      native: {
        send: async (_, message) => {
          // Keeps only the first element of a message, as text. A message without one is recorded
          // as `undefined`.
          this.events.push(String(message?.[0]));
          return [null];
        },
      },
      ...platform,
    };
    this.container = createAppContainer([
      override(platformProvider, ports as Platform),
      override(deviceIdProvider, 'a-phone'),
      override(packageInfoProvider, {
        appName: 'Tarvelin',
        packageName: 'app.tarvelin.client',
        version: '1.0.0',
        buildNumber: '1',
        buildSignature: '',
        installerStore: null,
      }),
      override(preferencesServiceProvider, this.preferences),
      override(
        httpProvider,
        createHttp(
          inProcess(sandbox, () => this.#isOnline),
          getHosted(sandbox),
        ),
      ),
    ]);
  }

  /** The requests of an operation that have reached the sandbox, oldest first. */
  received = async (operation: string): Promise<readonly Received[]> =>
    ((await this.sandbox.control('requests')) as Received[]).filter((one) => one.operation === operation);

  /** What the sandbox has booked for an account, newest first. */
  ledger = async (phone: string) =>
    (await this.sandbox.control('readLedger', { phone })) as readonly LedgerLine[];

  /** Starts the session as the app does, with the tokens in the store. */
  start(): this {
    startSession(this.container);
    return this;
  }

  setNetwork(isOnline: boolean): void {
    // Set before the listeners run, so that a request one of them makes at once already meets the
    // new state.
    this.#isOnline = isOnline;
    for (const listener of this.#networkListeners) listener(isOnline);
  }

  setForeground(isInForeground: boolean): void {
    // Goes through a copy, so that listeners which subscribe or leave during the round do not
    // change who is called in it.
    for (const listener of [...this.#lifeListeners]) listener(isInForeground);
  }

  /** Puts a session of a seeded account into the store, as an earlier run would have left it. */
  async signIn({ phone = KABIR, lifetime = 3600 } = {}): Promise<this> {
    // The lifetime is a setting of the whole sandbox. It is set just for this sign-in and put back
    // to 3600 seconds below, so with `lifetime: 5` only this session gets short-lived tokens.
    await this.sandbox.control('setTokenLifetime', { seconds: lifetime });
    this.store.set(
      'userIdRefresher',
      JSON.stringify(await this.sandbox.control('signIn', { phone, device: 'test phone' })),
    );
    await this.sandbox.control('setTokenLifetime', { seconds: 3600 });
    return this;
  }
}

/** The copy of the documents that one phone has. */
export function documentsOf(sandbox: Sandbox, isOnline = () => true) {
  // Used for both loading and sending. Offline it throws a `TypeError`, the kind of error that
  // `fetch` gives when the network fails.
  const ask = async (init?: RequestInit) => {
    if (!isOnline()) throw new TypeError('Failed to fetch');
    const answer = await sandbox.handle(new Request('http://sandbox/sandbox/documents', init));
    // An error status does not throw by itself, so it is turned into an error with the answer's
    // text as its message.
    if (!answer.ok) throw new Error(await answer.text());
    return answer.json();
  };
  return createDocumentMirror({
    load: () => ask(),
    send: (change) => ask({ method: 'POST', body: JSON.stringify(change) }),
    // The sandbox sends updates of several topics through one subscription, so others are filtered
    // out here. A null becomes `undefined`, which tells the listener of a change without naming
    // the documents.
    subscribe: (listener) =>
      void sandbox.updates.subscribe(
        (topic, news) =>
          topic === 'documents' && listener((news as readonly DocumentVersion[] | null) ?? undefined),
      ),
  });
}

/**
 * Gives `createHttp` the hosted files from the sandbox. The base address only completes a relative
 * path, since `Request` needs a full one; nothing goes over the network.
 */
const getHosted = (sandbox: Sandbox) => async (address: string) => {
  const answer = await sandbox.handle(new Request(new URL(hosted(address), 'http://sandbox')));
  return { status: answer.status, text: await answer.text() };
};

/**
 * Stands in for `fetch`: it fails when offline, can be aborted and answers with a `Response`, but
 * calls the sandbox directly.
 */
const inProcess =
  (sandbox: Sandbox, isOnline: () => boolean): typeof fetch =>
  async (address, init) => {
    // Asked once, at the start. A phone that goes offline later still receives the answer to a
    // request under way.
    if (!isOnline()) throw new TypeError('Failed to fetch');
    // Without a signal from the caller, this one never aborts, which spares the code below a
    // second case.
    const signal = init?.signal ?? new AbortController().signal;
    // Never resolves, so in the race below it can only win by an abort. The handler may still
    // finish its work after that, as a real server would.
    const aborted = new Promise<never>((_, reject) => {
      signal.addEventListener('abort', () => reject(signal.reason));
    });
    const request = new Request(new URL(String(address), 'http://sandbox'), init);
    const response = await Promise.race([sandbox.handle(request), aborted]);
    // The race ends when the response is there, but its body may still be streaming. Piping it
    // with the signal lets an abort end the body too. Passing `response` as the second argument
    // keeps its status and headers.
    return new Response(response.body?.pipeThrough(new TransformStream(), { signal }), response);
  };
