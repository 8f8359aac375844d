import type { Reader } from '../../container/ref.ts';
import { remoteConfigServiceProvider } from './config.ts';

/** The support team's mail address. */
export const SUPPORT_ADDRESS = import.meta.env.VITE_SUPPORT_ADDRESS ?? 'support@tarvelin.example';

/** The same at the domain that the configuration names, for questions about money and identity. */
export const supportAddressOf = (ref: Reader): string =>
  `support@${ref.read(remoteConfigServiceProvider).getString('domain_name')}`;
