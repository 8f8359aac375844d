/** What no log line and no report may hold, wherever it comes from. */
const secrets: readonly (readonly [pattern: RegExp, instead: string])[] = [
  [/\beyJ[\w-]+\.[\w-]+(\.[\w-]*)?/g, '[token]'],
  [/\b(bearer|basic)\s+[\w.~+/=-]+/gi, '$1 [token]'],
  [/((?:token|otp|password|authorization)["']?\s*[:=]\s*["']?)[^\s"',;&)}\]]+/gi, '$1[hidden]'],
  [/\b((?:otp|code)\b\D{0,8})\d{4,8}\b/gi, '$1[code]'],
  // UPI ids too.
  [/[\w.+-]+@[\w.-]+/g, '[address]'],
  [/(?:\+|\b)(?:91[\s-]?)?[6-9]\d{4}[\s-]?\d{5}\b/g, '[phone number]'],
  // Times are told in 13 or 16 digits.
  [/\b(?!1\d{12}(?:\d{3})?\b)\d{11,18}\b/g, '[account]'],
  [/\b((?:account|acct|a\/c)\b\D{0,16})\d[\d -]{3,22}\d\b/gi, '$1[account]'],
  [/\b[A-Z]{5}\d{4}[A-Z]\b/gi, '[PAN]'],
];

const tokens = new Set<string>();

/** No pattern finds every token, so those in use are told here. */
export function hideToken(token: string): void {
  if (token) tokens.add(token);
}

export function redact(text: string): string {
  const rest = secrets.reduce((left, [pattern, instead]) => left.replace(pattern, instead), text);
  return [...tokens].reduce((left, token) => left.replaceAll(token, '[token]'), rest);
}
