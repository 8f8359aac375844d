/*
 * Offers the settings card and the language sheet as examples; closing the sheet does nothing
 * here.
 */
import type { Examples } from '../../ui/examples.ts';
import { LanguageSelectionSheet } from './LanguageSelectionSheet.tsx';
import { SettingsLanguageCard } from './SettingsLanguageCard.tsx';

const examples: Examples = {
  card: () => <SettingsLanguageCard />,
  sheet: () => <LanguageSelectionSheet onDone={() => {}} />,
};
export default examples;
