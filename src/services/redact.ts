/** What no log line may hold, whoever wrote it. */
const secrets: readonly (readonly [pattern: RegExp, instead: string])[] = [
  [/\beyJ[\w-]+\.[\w-]+(\.[\w-]*)?/g, '[token]'],
  [/\b(bearer|basic)\s+[\w.~+/=-]+/gi, '$1 [token]'],
  [
    /(["']?\b\w*(?:token|otp|password|secret|authorization|code)\b["']?\s*[:=]\s*)(?:"[^"]*"|'[^']*'|[^\s,;&)}\]]+)/gi,
    '$1[hidden]',
  ],
  [/(?:\+|\b)(?:91[\s-]?)?[6-9]\d{4}[\s-]?\d{5}\b/g, '[phone number]'],
  [/\b[A-Z]{5}\d{4}[A-Z]\b/g, '[PAN]'],
];

export const redact = (text: string): string =>
  secrets.reduce((rest, [pattern, instead]) => rest.replace(pattern, instead), text);
