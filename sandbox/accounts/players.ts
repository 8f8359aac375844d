/** The players that are always there, by their phone numbers. `seedAccounts` says what each has done before. */
export const KABIR = '+919000000001';
export const MEERA = '+919000000002';
export const ISHAAN = '+919000000003';
export const ZOYA = '+919000000004';
export const FARHAN = '+919000000005';

/** Has no account yet. */
export const NEWCOMER = '+919876543210';
