import { type ComponentType, lazy } from 'react';
import { loadTranslation } from '../../services/language/translations.ts';

/** The code of a cover, with its words: it may lie over sign-in, where only that page's own are there. */
export const lazyCover = (load: () => Promise<{ readonly default: ComponentType }>) =>
  lazy(async () => {
    const [cover] = await Promise.all([load(), loadTranslation('en-US')]);
    return cover;
  });
