/*
 * Runs the identity form against the sandbox server, from filling in to the step and message
 * shown. Each test calls `begin`, which signs a player in and returns short helpers for the form,
 * the page state and the requests received. The tests cover the order of complaints, the limit on
 * refusals and an answer that is lost on its way.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { MEERA } from '../../../sandbox/accounts/players.ts';
import { createRemoteConfig, remoteConfigServiceProvider } from '../../services/config/config.ts';
import { pass, settle, TestPhone } from '../../testing/phone.ts';
import { isKycVerifiedProvider, walletStateNotifierProvider } from '../balance/walletState.ts';
import {
  kycErrorMessageNotifierProvider,
  kycFormNotifierProvider,
  kycNeededNotifierProvider,
  onKycConfirmTapped,
} from './kycForm.ts';
import { KYCInfo, kycFormValidProvider, kycInfoNotifierProvider } from './kycInfo.ts';

vi.mock('../../services/log/log.ts');

beforeEach(() => {
  // The clock is faked before a phone is made, so its timers move only when a test lets time pass.
  // The returned function runs after each test.
  vi.useFakeTimers({ now: new Date('2026-03-10T06:30:00Z') });
  return () => vi.useRealTimers();
});

/**
 * Passes every check of the form; the tests spread it and spoil one field at a time.
 */
const whole = { acceptTnC: true, gender: 'female', name: 'Meera Rao', pan: 'QWERT1234Y' } as const;

async function begin() {
  const { container, sandbox, received } = (await new TestPhone().signIn({ phone: MEERA })).start();
  await settle();
  // Signing in has already sent requests; from here on only those of the test itself count.
  await sandbox.control('forgetRequests');
  return {
    container,
    sandbox,
    // Replaces the whole info rather than merging: a field that is not given is unset again.
    fill: (info: Partial<KYCInfo>) => {
      container.notifier(kycInfoNotifierProvider).state = KYCInfo(info);
    },
    send: () => onKycConfirmTapped(container),
    // The step of the page first, then the message of the last refusal.
    shown: () => [container.read(kycNeededNotifierProvider), container.read(kycErrorMessageNotifierProvider)],
    sent: async () => (await received('confirmKYCDetails')).map(({ variables }) => variables),
  };
}

test('the form complains of one thing after the other, and sends nothing before all are there', async () => {
  const { container, fill, send, sent } = await begin();
  const complaint = async (info: Partial<KYCInfo>) => {
    fill(info);
    expect(await send()).toBe(false);
    const state = container.read(kycFormNotifierProvider);
    return state.kind === 'error' ? state.message : state.kind;
  };
  expect(await complaint({})).toBe('Please accept Terms & Conditions');
  expect(await complaint({ acceptTnC: true })).toBe('Name cannot be empty');
  // Until here the gender was not asked for, which is why the name was the first complaint after
  // the terms. With the option on, gender comes before the name.
  container.notifier(remoteConfigServiceProvider).state = createRemoteConfig({
    enable_kyc_gender_option: '1',
  });
  expect(await complaint({ acceptTnC: true })).toBe('Please select gender');
  expect(await complaint({ ...whole, pan: undefined })).toBe('PAN number cannot be empty');
  expect(await complaint({ ...whole, pan: 'QWERT1234' })).toBe('Invalid PAN number');
  expect(await sent()).toEqual([]);
  // Eleven characters: `kycFormValidProvider` wants exactly ten, while `missingIn` objects only to
  // fewer than ten, so the form counts as not valid and is sent all the same.
  fill({ ...whole, pan: 'QWERT1234YZ' });
  expect(container.read(kycFormValidProvider)).toBe(false);
  expect(await send()).toBe(true);
  expect(await sent()).toHaveLength(1);
});

test('a refusal can be mended twice; after the third one only support helps', async () => {
  const { container, fill, send, shown, sent } = await begin();
  fill({ ...whole, gender: undefined, pan: 'AAAAA0000A' });
  // The first call sets the state to `loading` before it waits for anything, so the second one
  // returns without sending: one request for two taps.
  await Promise.all([send(), send()]);
  expect(await sent()).toEqual([{ gender: '', name: 'Meera Rao', panNumber: 'AAAAA0000A' }]);
  expect(shown()).toEqual(['failed', 'Pan does not match name']);
  expect(container.read(kycInfoNotifierProvider).name).toBe('Meera Rao');
  fill({ ...whole, pan: 'ABCDE1234F' });
  await send();
  expect(shown()).toEqual(['failed', 'Pan already exists']);
  // The third refusal in this test, after one for the name and one for a PAN that is taken.
  await send();
  expect(shown()[0]).toBe('contactSupport');
  expect(container.read(isKycVerifiedProvider)).toBe(false);
});

test('is verified at once, also when the answer got lost, and stays so while the wallet cannot be read', async () => {
  const { container, sandbox, fill, send, shown, sent } = await begin();
  // The server confirms the details but its answer is cut off. The wallet, which tells whether
  // they arrived, then fails twice before it can be read.
  await sandbox.control('failNext', { operation: 'confirmKYCDetails', takesEffect: true, cut: true });
  await sandbox.control('failNext', { operation: 'GetRMGWallet', status: 502, times: 2 });
  fill(whole);
  const answer = send();
  await pass(5000);
  expect([await answer, shown()[0], container.read(isKycVerifiedProvider)]).toEqual([true, 'success', true]);
  // The lost answer did not lead to a second sending, which would have counted as another attempt.
  expect(await sent()).toHaveLength(1);
  await sandbox.control('failNext', { operation: 'GetRMGWallet', status: 502 });
  container.notifier(walletStateNotifierProvider).refresh();
  await settle();
  expect([container.read(walletStateNotifierProvider).status, container.read(isKycVerifiedProvider)]).toEqual(
    ['error', true],
  );
  // `pan` and `name` are the fields that `KYCInfo` lists as hidden, so printing it does not reveal
  // them.
  expect(`${container.read(kycInfoNotifierProvider)}`).toBe(
    'KYCInfo(gender: female, pan: ***, name: ***, acceptTnC: true)',
  );
});
