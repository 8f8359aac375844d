import type { RemoteConfig } from './config.ts';
import { LINK_HOST } from './hosts.ts';

/** The page with the house's terms and conditions. */
export const termsAddress = (config: RemoteConfig): string =>
  `https://${config.getString('domain_name') || LINK_HOST}/terms-and-conditions`;
