/** Elements that need scripts, load something or bring styles. */
const REMOVED_ELEMENTS =
  'script, style, link, meta, base, iframe, object, embed, form, noscript, svg, template';
const KEPT_ATTRIBUTES: readonly string[] = ['src', 'alt'];

/** The text and pictures of a web page, without scripts, forms and styles. */
export function readableNotes(page: string, address: string, stylesheet: string): string {
  // In a template, nothing runs or loads.
  const template = document.createElement('template');
  template.innerHTML = page;
  const { content } = template;
  content.querySelector('header')?.remove();
  for (const element of content.querySelectorAll(REMOVED_ELEMENTS)) element.remove();
  for (const element of content.querySelectorAll('*')) {
    for (const { name } of [...element.attributes])
      if (!KEPT_ATTRIBUTES.includes(name)) element.removeAttribute(name);
    const source = element.getAttribute('src');
    if (source) element.setAttribute('src', URL.parse(source, address)?.href ?? '');
  }
  return `<!doctype html><link rel="stylesheet" href="${stylesheet}">${template.innerHTML}`;
}
