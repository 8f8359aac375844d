import { loadTranslation } from '../services/translations.ts';

await loadTranslation('en-US');
