import type { Reader } from '../../container/ref.ts';
import { remoteConfigServiceProvider } from './config.ts';

/** The support team's mail address. */
export const SUPPORT_ADDRESS = import.meta.env.VITE_SUPPORT_ADDRESS ?? 'support@tarvelin.example';

/** For questions about money and identity: at the domain that the configuration names, if it names one. */
export function supportAddressOf(ref: Reader): string {
  const domain = ref.read(remoteConfigServiceProvider).getString('domain_name');
  return domain ? `support@${domain}` : SUPPORT_ADDRESS;
}
