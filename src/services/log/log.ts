import type { LogLevel } from '../../platform/monitoring.ts';
import { redact } from './redact.ts';
import { tellMonitoring } from './tellMonitoring.ts';

const severities: readonly LogLevel[] = ['debug', 'info', 'warning', 'error'];

type Send = (level: LogLevel, message: string, stack?: string, atMs?: number) => void;

let ship: ((line: Line, atMs?: number) => void) | undefined;

/** Lines of this level and above also leave the phone. */
export function shipLogs(threshold: LogLevel, send: Send): void {
  ship = ([level, message, error], atMs) => {
    const severity = level === 'verbose' ? 'debug' : level;
    if (severities.indexOf(severity) < severities.indexOf(threshold)) return;
    // Only now: a line of the start may hold what was not known to be secret then.
    send(severity, redact(message), cleanStackOf(error), atMs);
  };
}

const KEPT_LINES = 500;
let kept: string[] | undefined;

/** Whether the last lines stay on the phone, for those who try out the app. */
export function keepLines(isOn: boolean): void {
  kept = isOn ? (kept ?? []) : undefined;
}

/** Oldest first. */
export const keptLines = (): readonly string[] => kept ?? [];

type Level = 'error' | 'warning' | 'info' | 'debug' | 'verbose';
type Line = readonly [level: Level, message: string, error?: unknown];

const printers = {
  error: 'error',
  warning: 'warn',
  info: 'info',
  debug: 'debug',
  verbose: 'debug',
} as const;

/** Writing a line takes longer than most of what it tells of, so a tap is answered first. */
const WRITE_AFTER_MS = 300;
let waiting: Line[] = [];

function writeLater(...line: Line): void {
  if (waiting.push(line) === 1) setTimeout(writeWaiting, WRITE_AFTER_MS);
}

function writeWaiting(): void {
  const lines = waiting;
  waiting = [];
  for (const line of lines) write(...line);
}

/** With all lines that wait, since the app may end with this one. */
function writeNow(...line: Line): void {
  writeWaiting();
  write(...line);
}

function write(...line: Line): void {
  const [level, message, error] = line;
  const text = redact(message);
  const stack = cleanStackOf(error);
  console[printers[level]](stack ? `${text}\n${stack}` : text);
  if (kept) {
    kept.push(`${new Date().toLocaleTimeString('en-GB')} ${level} ${text}`);
    if (kept.length > KEPT_LINES) kept.shift();
  }
  tellMonitoring((atMs) => ship?.(line, atMs));
}

/** Where an error comes from, with what caused it. */
const cleanStackOf = (error: unknown): string | undefined =>
  error === undefined
    ? undefined
    : redact(error instanceof Error ? (error.stack ?? String(error)) : String(error));

/** The one log of the app. Tokens, codes and phone numbers are taken out of every line. */
export const appLogger = {
  error: (message: string, error?: unknown) => writeNow('error', message, error),
  warning: (message: string, error?: unknown) => writeNow('warning', message, error),
  info: (message: string) => writeLater('info', message),
  debug: (message: string) => writeLater('debug', message),
  verbose: (message: string, error?: unknown) => writeLater('verbose', message, error),
};
