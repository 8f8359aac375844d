/** What no log line and no report may hold, whoever wrote it. */
const secrets: readonly (readonly [pattern: RegExp, instead: string])[] = [
  [/\beyJ[\w-]+\.[\w-]+(\.[\w-]*)?/g, '[token]'],
  [/\b(bearer|basic)\s+[\w.~+/=-]+/gi, '$1 [token]'],
  [/((?:token|otp|password|authorization)["']?\s*[:=]\s*["']?)[^\s"',;&)}\]]+/gi, '$1[hidden]'],
  [/\b((?:otp|code)\b\D{0,8})\d{4,8}\b/gi, '$1[code]'],
  [/(?:\+|\b)(?:91[\s-]?)?[6-9]\d{4}[\s-]?\d{5}\b/g, '[phone number]'],
  [/\b[A-Z]{5}\d{4}[A-Z]\b/g, '[PAN]'],
];

const tokens = new Set<string>();

/** A token can look like anything, so the ones in use are known by heart. */
export function hideToken(token: string): void {
  if (token) tokens.add(token);
}

export function redact(text: string): string {
  const rest = secrets.reduce((left, [pattern, instead]) => left.replace(pattern, instead), text);
  return [...tokens].reduce((left, token) => left.replaceAll(token, '[token]'), rest);
}
