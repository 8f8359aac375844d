/** "+91" and ten digits where somebody's way of writing a number allows it, else its digits as they are. */
export function phoneNumberOf(typed: string): string {
  const digits = typed.replace(/\D/g, '');
  const isForeign = typed.trim().startsWith('+') && !/^910?\d{10}$/.test(digits);
  if (isForeign) return `+${digits}`;
  const [, number] = /^(?:(?:00)?91)?0?(\d{10})$/.exec(digits) ?? [];
  return number ? `+91${number}` : digits;
}
