/*
 * Checks that a refusal of the backend at sign-in ends as a Hindi sentence in the sign-in state,
 * though the server gave its reason in English.
 */
import { expect, test, vi } from 'vitest';
import { i18nNotifierProvider } from '../../services/language/localization.ts';
import { TestPhone } from '../../testing/phone.ts';
import { signInNotifierProvider } from './signIn.ts';

vi.mock('../../services/log/log.ts');

test('whoever the backend refuses at sign-in reads why in their own language', async () => {
  const { container, sandbox } = new TestPhone().start();
  await container.notifier(i18nNotifierProvider).changeLocale('hi-IN');
  const signIn = container.notifier(signInNotifierProvider);
  // The failure is set up only after this request and names `signInUpUser`, so it strikes the
  // sign-in and not the sending of the code.
  await signIn.requestOtp(false, '+919876543210');
  const error = 'This account is registered on another device';
  await sandbox.control('failNext', { operation: 'signInUpUser', error });
  expect(await signIn.signInWithPhoneNumber('+919876543210', '123456')).toBe('refused');
  expect(signIn.state).toMatchObject({ error: expect.stringContaining('किसी और फ़ोन पर रजिस्टर है') });
});
