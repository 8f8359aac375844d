import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { installedPlugins } from './installedPlugins.ts';
import { phoneServices } from './phoneServices.ts';

/** The script that the Android app puts into its page. */
const BRIDGE = readFileSync(
  'node_modules/@capacitor/android/capacitor/src/main/assets/native-bridge.js',
  'utf8',
);

/** As the page sends it. */
interface Call {
  readonly callbackId: string;
  readonly pluginId: string;
  readonly methodName: string;
  readonly options: Readonly<Record<string, unknown>>;
}

type Services = Readonly<Record<string, Readonly<Record<string, (options: never) => Promise<unknown>>>>>;

/** Plays the Android side of the app: speaks Capacitor's protocol with the page, and answers for its plug-ins. */
export class NativeSide {
  /** Events and fields that `phoneServices` sends, but the installed plug-ins do not know. */
  readonly faults: string[] = [];
  readonly #calls: Call[] = [];
  readonly #listeners = new Map<unknown, Call>();
  readonly #services: Services;
  #link: string | undefined;

  private constructor(
    private readonly page: Page,
    sandbox: string,
  ) {
    this.#services = phoneServices({
      sandbox,
      link: () => this.#link,
      tell: (...event) => this.tell(...event),
    });
    checkMethods(this.#services);
  }

  static async of(page: Page, sandbox: string): Promise<NativeSide> {
    const side = new NativeSide(page, sandbox);
    await page.exposeFunction('callNativeSide', (call: string) => side.#take(JSON.parse(call)));
    const headers = installedPlugins.map(({ name, methods }) => ({ name, methods }));
    await page.addInitScript(`
      window.androidBridge = { postMessage: (call) => window.callNativeSide(call) };
      window.Capacitor = { DEBUG: false, isLoggingEnabled: false, Plugins: {} };
      ${BRIDGE}
      window.Capacitor.PluginHeaders = ${JSON.stringify(headers)};
    `);
    return side;
  }

  /** Starts the app, or starts it anew. */
  async startApp(link?: string): Promise<void> {
    this.#link = link;
    this.#listeners.clear();
    await this.page.goto('/');
  }

  /** The options of all calls of a method so far, such as "App.minimizeApp". */
  callsOf = (method: string): readonly Call['options'][] =>
    this.#calls
      .filter(({ pluginId, methodName }) => `${pluginId}.${methodName}` === method)
      .map(({ options }) => options);

  /** Has a plug-in tell the app of an event. */
  async tell(plugin: string, event: string, news: object): Promise<void> {
    this.#check(plugin, { [event]: news });
    for (const call of this.#listeners.values())
      if (call.pluginId === plugin && call.options.eventName === event) await this.#answer(call, news);
  }

  async #take(call: Call): Promise<void> {
    const { pluginId, methodName, options, callbackId } = call;
    this.#calls.push(call);
    if (methodName === 'addListener') this.#listeners.set(callbackId, call);
    else if (methodName === 'removeListener') this.#listeners.delete(options.callbackId);
    else {
      const data = await this.#services[pluginId]?.[methodName]?.(options as never);
      this.#check(pluginId, data);
      await this.#answer(call, data);
    }
  }

  async #answer({ callbackId, pluginId, methodName }: Call, data: unknown): Promise<void> {
    const message = { save: true, callbackId, pluginId, methodName, success: true, data };
    await this.page.evaluate(
      (text) => window.androidBridge.onmessage({ data: text }),
      JSON.stringify(message),
    );
  }

  /** Notes the events and fields that the plug-in's own code does not name. */
  #check(plugin: string, news: unknown): void {
    const source = installedPlugins.find(({ name }) => name === plugin)?.source ?? '';
    for (const field of fieldsOf(news))
      if (!source.includes(`"${field}"`)) this.faults.push(`${plugin} has no "${field}"`);
  }
}

/** If a plug-in has given a method another name, nobody here would answer that, and the page would not survive it. */
function checkMethods(services: Services): void {
  for (const [plugin, answers] of Object.entries(services)) {
    const installed = installedPlugins.find(({ name }) => name === plugin);
    const methods = installed?.methods.map(({ name }) => name) ?? [];
    const unknown = Object.keys(answers).filter((name) => !methods.includes(name));
    if (unknown.length > 0)
      throw new Error(`${plugin} has no method ${unknown.join(', ')}. Its methods are ${methods.join(', ')}`);
  }
}

/** What stands in these is named by others, such as the fields of a message. */
const CONTENT = ['data', 'values', 'headers'];

function fieldsOf(news: unknown): readonly string[] {
  if (typeof news !== 'object' || news === null) return [];
  if (Array.isArray(news)) return news.flatMap(fieldsOf);
  return Object.entries(news).flatMap(([name, value]) => [
    name,
    ...(CONTENT.includes(name) ? [] : fieldsOf(value)),
  ]);
}

declare global {
  interface Window {
    readonly androidBridge: { onmessage(message: { data: string }): void };
  }
}
