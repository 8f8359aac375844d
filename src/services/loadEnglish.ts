import { loadTranslation } from './translations.ts';

// Begun beside the scripts, so that the first screen need not wait for it, and before each test file.
await loadTranslation('en-US');
