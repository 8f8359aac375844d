import { beforeEach, expect, test, vi } from 'vitest';
import { appLogger, shipLogs } from './log.ts';
import { levelOfPriority } from './monitoring.ts';
import { hideToken } from './redact.ts';

const send = vi.fn();
beforeEach(() => {
  for (const printer of ['error', 'info', 'debug'] as const) vi.spyOn(console, printer).mockReturnValue();
  send.mockClear();
});

test('the backend says by number which lines it wants', () => {
  const numbers = [-1, 0, 1, 2, 3, 4, 5, 6, 7];
  expect(numbers.map(levelOfPriority).join()).toBe('error,error,debug,debug,debug,info,warning,error,error');
  shipLogs('info', send);
  appLogger.verbose('Building app');
  appLogger.info('Signing out');
  appLogger.error('Error while reading', new Error('gone'));
  expect(send.mock.calls).toEqual([
    ['info', 'Signing out', undefined],
    ['error', 'Error while reading', expect.stringContaining('Error: gone')],
  ]);
});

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
  ['0012', 'Account no. 0012 3456 78 is closed'],
])('%s stays out of the log', (secret, line) => {
  hideToken('access-1001');
  shipLogs('debug', send);
  appLogger.info(line);
  appLogger.error('Error while signing in', new Error(line));
  const printed = [vi.mocked(console.info).mock.calls, vi.mocked(console.error).mock.calls];
  expect(JSON.stringify([send.mock.calls, printed])).not.toContain(secret);
});

test('what helps to find a fault stays', () => {
  shipLogs('debug', send);
  const line = 'Status 404, code: channel-error, contest 6651f0a2 at 1767139200000';
  appLogger.error(line);
  expect(send).toHaveBeenCalledWith('error', line, undefined);
});
