import { expect, test, vi } from 'vitest';
import { Container } from '../../container/container.ts';
import { createRemoteConfig, remoteConfigServiceProvider } from './config.ts';

test('values are read as the backend writes them, and a wrong kind never fails', () => {
  const config = createRemoteConfig({
    check_for_tabs: 'True',
    enable_sse: '1',
    network_timeout_duration_in_seconds: '5.0',
    referral_reward: ' -7 ',
  });
  expect(config.getBool('check_for_tabs')).toBe(false);
  expect(config.getBool('enable_sse')).toBe(true);
  expect(config.getInt('network_timeout_duration_in_seconds')).toBe(0);
  expect(config.getInt('referral_reward')).toBe(-7);
  expect(config.getInt('token_refresh_time')).toBe(120);
});

test('all values travel as texts, under their exact keys', () => {
  const all = createRemoteConfig().getAll();
  expect(Object.keys(all)).toHaveLength(123);
  expect(all.signup_bonus_reward).toBe('10000.0');
  expect(all.game_open_interval_in_seconds).toBeUndefined();
  expect(JSON.parse(all.catch_the_gifts_game_cfg ?? '').lvls).toHaveLength(4);
});

test('questions about money go where the others go, until the configuration names a domain', async () => {
  vi.stubEnv('VITE_SUPPORT_ADDRESS', 'help@example.com');
  const { supportAddressOf } = await import('./supportAddress.ts');
  const container = new Container();
  expect(supportAddressOf(container)).toBe('help@example.com');
  container.notifier(remoteConfigServiceProvider).state = createRemoteConfig({ domain_name: 'example.org' });
  expect(supportAddressOf(container)).toBe('support@example.org');
});
