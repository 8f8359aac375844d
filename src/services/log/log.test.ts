/*
 * Follows log lines from `appLogger` through redaction to the console and to the `send` given to
 * `shipLogs`. The log modules keep their state between tests: the shipping function, the hidden
 * tokens and words, and the queue for the monitoring. Hence each test that logs calls `shipLogs`
 * first. Info and verbose lines wait for a timer, and an error writes them out at once, so no test
 * has to wait.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { appLogger, shipLogs } from './log.ts';
import { levelOfPriority } from './monitoring.ts';
import { hideToken, hideWords } from './redact.ts';
import { awaitMonitoring, tellWaiting } from './tellMonitoring.ts';

const send = vi.fn();
beforeEach(() => {
  for (const printer of ['error', 'warn', 'info', 'debug'] as const)
    vi.spyOn(console, printer).mockReturnValue();
  send.mockClear();
});

test('the backend says by number which lines it wants', () => {
  const numbers = [-1, 0, 1, 2, 3, 4, 5, 6, 7];
  // Numbers outside 0 to 5 find no entry in the list and fall back to `error`.
  expect(numbers.map(levelOfPriority).join()).toBe('error,error,debug,debug,debug,info,warning,error,error');
  shipLogs('info', send);
  appLogger.verbose('Building app');
  appLogger.info('Signing out');
  // Flushes the two lines before it. The verbose one counts as debug, below the threshold of info,
  // and is dropped.
  appLogger.error('Error while reading', new Error('gone'));
  expect(send.mock.calls).toEqual([
    ['info', 'Signing out', undefined, undefined],
    ['error', 'Error while reading', expect.stringContaining('Error: gone'), undefined],
  ]);
});

// The secret is often only a part, such as the last group of a phone number, so that a number
// hidden by half fails too.
test.each([
  ['access-1001', 'refused access-1001'],
  ['98765 43210', 'calling +91 98765 43210'],
  ['9876543210', 'phone=9876543210'],
  ['eyJhbGciOi.eyJzdWIi.c2lnbmF0', 'got eyJhbGciOi.eyJzdWIi.c2lnbmF0'],
  ['s3cr3t', '{"refreshToken":"s3cr3t"}'],
  ['s3cr3t', 'Authorization: Bearer s3cr3t'],
  ['482913', 'the code is 482913'],
  ['ABCDE1234F', 'PAN ABCDE1234F'],
  ['abcde1234f', 'pan abcde1234f is taken'],
  ['ravi.kumar', 'ravi.kumar@okbank does not exist'],
  ['ravi', 'Write to ravi@mail.example'],
  ['50100', 'No payout to 50100123456789'],
  ['43210', 'calling 98765.43210'],
  ['3210', 'calling +91-987-654-3210 at 10:00'],
  ['654', '9876 543 210 and 2026-01-01'],
  ['०', 'calling ९८७६५ ४३२१०'],
  ['482', '482 913 is your code'],
  ['482913', 'Use 482913 as your OTP'],
  ['२', 'कोड ४८२९१३'],
  ['482913', 'OTP for +91 9876543210 is 482913'],
  ['482913', 'The one-time password of 98765 43210 is 482913'],
  ['43210', 'OTP for 98765 43210 not sent'],
  ['43210', 'calling (98765) 43210'],
  ['1234', 'PAN ABCDE 1234 F'],
  ['1234', 'The pan: abcde 1234 f is taken'],
  ['5010', 'No payout to 5010 0123 4567'],
  ['avi', 'RAVI Kumar does not match'],
  ['0012', 'Account no. 0012 3456 78 is closed'],
])('%s stays out of the log', (secret, line) => {
  hideToken('access-1001');
  // Registers only "Ravi", since "K." is shorter than three characters. The match ignores case,
  // which the row with "RAVI" needs.
  hideWords('Ravi K.');
  shipLogs('debug', send);
  appLogger.info(line);
  // Carries the line a second time inside the stack, and pushes out the info line that still
  // waits.
  appLogger.error('Error while signing in', new Error(line));
  const printed = [vi.mocked(console.info).mock.calls, vi.mocked(console.error).mock.calls];
  expect(JSON.stringify([send.mock.calls, printed])).not.toContain(secret);
});

test('lines of the start leave the phone later, without what is known to be secret by then', () => {
  awaitMonitoring();
  shipLogs('debug', send);
  appLogger.error('refused access-2002');
  expect(send).not.toHaveBeenCalled();
  // Comes after the line was logged, yet still counts, because a shipped line is redacted only
  // when the queue is emptied.
  hideToken('access-2002');
  // The threshold is also looked up at that moment, so the warning is left out.
  shipLogs('error', send);
  appLogger.warning('slow');
  tellWaiting();
  // The first call removed the queue, so this one sends nothing twice.
  tellWaiting();
  expect(send.mock.calls).toEqual([['error', 'refused [token]', undefined, expect.any(Number)]]);
});

test('what helps to find a fault stays', () => {
  shipLogs('debug', send);
  // 1767139200000 has 13 digits and would pass for an account number, but the pattern for times is
  // tried first and leaves it as it is.
  const lines = [
    'Status 404, code: channel-error, contest 6651f0a2 at 1767139200000',
    '2026-01-01T10:00:00.123456Z: account 17 until 2026-01-02 10:15:00, after 2000 s',
    'show 12345678-1234-4567-8901-123456789012 from 1767139200 to 1767142800.500',
  ];
  for (const line of lines) {
    appLogger.error(line);
    expect(send).toHaveBeenLastCalledWith('error', line, undefined, undefined);
  }
});
