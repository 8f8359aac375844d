import { provider } from '../../container/providers.ts';
import { remoteConfigServiceProvider } from '../../services/config/config.ts';
import { ftueStateNotifierProvider } from '../ftueState.ts';

/** What the layer is called in which home asks for the language. */
export const LANGUAGE_SHEET = 'languageSheet';

/** Whether the player has still to be asked for their language. */
export const languageIsDueProvider = provider(
  'languageIsDueProvider',
  (ref) =>
    ref.watch(remoteConfigServiceProvider, (config) => config.getBool('enable_localization')) &&
    !ref.watch(ftueStateNotifierProvider, (flags) => flags.hasSeenLanguageSelector),
);
