import type { PageRow, ParamTexts } from './pages.ts';

/** The parameters as the screen gets them. Throws when one is missing or wrong. */
export const readParams = ({ params = {} }: PageRow, texts: ParamTexts): Readonly<Record<string, unknown>> =>
  Object.fromEntries(Object.entries(params).map(([key, kind]) => [key, kind.read(texts[key])]));
