import { type ComponentType, lazy } from 'react';
import { loadTranslation } from '../../services/language/translations.ts';

/** Loads the code of a cover with the whole translation: at sign-in, only the texts of that page are there. */
export const lazyCover = (load: () => Promise<{ readonly default: ComponentType }>) =>
  lazy(async () => {
    const [cover] = await Promise.all([load(), loadTranslation('en-US')]);
    return cover;
  });
