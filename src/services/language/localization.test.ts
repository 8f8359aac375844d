import { expect, test, vi } from 'vitest';
import { Container, override } from '../../container/container.ts';
import { preferencesIn } from '../../testing/preferences.ts';
import { createRemoteConfig, remoteConfigServiceProvider } from '../config/config.ts';
import { errorReporterProvider } from '../log/errorReporter.ts';
import { preferencesServiceProvider } from '../storage/preferences.ts';
import { i18nNotifierProvider, textsIn, textsProvider } from './localization.ts';
import { loadTranslation } from './translations.ts';

async function start({ stored, isOn = true }: { stored?: string; isOn?: boolean }) {
  const store = new Map<string, string>(stored ? [['currentLocale', JSON.stringify(stored)]] : []);
  const preferences = preferencesIn(store);
  const reportFailure = vi.fn();
  const container = new Container([
    override(preferencesServiceProvider, preferences),
    override(errorReporterProvider, { reportFailure, record() {} }),
  ]);
  container.notifier(remoteConfigServiceProvider).state = createRemoteConfig({
    enable_localization: String(isOn),
  });
  return { container, reportFailure, preferences };
}

const HINDI = '{"langCode":"hi","countryCode":"IN"}';

test.each([
  ['nothing stored', {}, 'en-US', 0],
  ['Hindi', { stored: HINDI }, 'hi-IN', 0],
  ['Hindi, while the switch is off', { stored: HINDI, isOn: false }, 'en-US', 0],
  ['half a record', { stored: '{' }, 'en-US', 1],
  ['a record without its entries', { stored: '{"langCode":5}' }, 'en-US', 1],
  ['a language the app does not speak', { stored: '{"langCode":"fr","countryCode":"FR"}' }, 'en-US', 1],
])('starts with %s', async (_, given, locale, reports) => {
  const { container, reportFailure } = await start(given);
  expect(container.read(i18nNotifierProvider)).toBe(locale);
  container.read(i18nNotifierProvider);
  expect(reportFailure).toHaveBeenCalledTimes(reports);
});

test('the last of two quick choices stays, and its texts are there with it', async () => {
  const { container, preferences } = await start({ stored: '{' });
  const seen: string[] = [];
  container.listen(textsProvider, (text) => seen.push(text('cntinue')));
  const notifier = container.notifier(i18nNotifierProvider);
  await Promise.all([notifier.changeLocale('hi-IN'), notifier.changeLocale('hi-US')]);
  expect(seen).toEqual(['Aage badhein']);
  expect(preferences.getString('currentLocale')).toBe('{"langCode":"hi","countryCode":"US"}');
});

test.each([
  ['en-US', ['0 points came too late', '1 point came too late', '2 points came too late']],
  ['hi-IN', ['0 पॉइंट देर से पहुँचा', '1 पॉइंट देर से पहुँचा', '2 पॉइंट देर से पहुँचे']],
  ['hi-US', ['0 point der se pahuncha', '1 point der se pahuncha', '2 points der se pahunche']],
] as const)('words in %s go with their number', async (locale, texts) => {
  await loadTranslation(locale);
  expect([0, 1, 2].map((count) => textsIn(locale)('twist.tooLate', count))).toEqual(texts);
});

test('arguments are put in once, as they are', async () => {
  await loadTranslation('en-US');
  const english = textsIn('en-US');
  expect(english('walletScreen.depositAmt', '{1}', '$&<b>')).toBe('₹{1} added by $&<b> players today');
});
