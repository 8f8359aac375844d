import type { Json } from '../../models/kit/kinds.ts';

/** These elements become lists, even if there is only one. */
const LIST_ELEMENTS = ['Contents'];

function jsonOf({ children, textContent }: Element): Json {
  if (children.length === 0) return { $t: textContent ?? '' };
  const value: Record<string, unknown> = {};
  for (const child of children) {
    const { localName: name } = child;
    if (LIST_ELEMENTS.includes(name)) value[name] = [...((value[name] as Json[]) ?? []), jsonOf(child)];
    else value[name] = jsonOf(child);
  }
  return value;
}

/** An XML document as JSON: each element is an object, and its text lies under "$t". */
export function readXml(text: string): Json {
  const { documentElement } = new DOMParser().parseFromString(text, 'application/xml');
  return { [documentElement.localName]: jsonOf(documentElement) };
}
