/*
 * Loads the English texts with a top-level await, so importing modules run afterwards.
 */
import { loadTranslation } from '../services/language/translations.ts';

await loadTranslation('en-US');
