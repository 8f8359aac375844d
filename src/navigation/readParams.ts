import type { PageRow, ParamTexts } from './pages.ts';

/** The parameters as the screen gets them. Fails for what it could not use. */
export const readParams = ({ params = {} }: PageRow, texts: ParamTexts): Readonly<Record<string, unknown>> =>
  Object.fromEntries(Object.entries(params).map(([key, kind]) => [key, kind.read(texts[key])]));
