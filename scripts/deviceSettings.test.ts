/*
 * Checks `faultIn` by spoiling one setting at a time in a set that is otherwise complete.
 */
import { expect, test } from 'vitest';
import { faultIn } from './deviceSettings.ts';

/**
 * Has each setting that a build needs: a missing one would be reported first and hide the faults
 * in form.
 */
const SETTINGS = {
  VITE_API_BASE_ADDRESS: 'https://api.example.com',
  VITE_ASSET_HOST: 'https://files.example.com/app/',
  VITE_LINK_HOST: 'example.com',
  VITE_SUPPORT_ADDRESS: 'help@example.com',
  VITE_COMMUNITY_CHAT: 'https://chat.example.com/tarvelin',
  VITE_PAYMENT_ENVIRONMENT: 'production',
  VITE_PAYMENT_MERCHANT: 'tarvelin',
  VITE_PAYMENT_CLIENT: 'tarvelin_android',
};

// An empty `VITE_DOWNLOAD_HOST` is no fault, as only its form is checked, and only when it has a
// value.
test.each([
  ['VITE_DOWNLOAD_HOST', '', undefined],
  ['VITE_PAYMENT_CLIENT', '', /^A build for phones needs VITE_PAYMENT_CLIENT \(/],
  ['VITE_API_BASE_ADDRESS', 'https://api.example.com/', 'without a slash at its end'],
  ['VITE_ASSET_HOST', 'https://files.example.com/app', 'with a slash at its end'],
  [
    'VITE_LINK_HOST',
    'https://example.com',
    'a bare name such as "example.com", but is "https://example.com"',
  ],
  ['VITE_SUPPORT_ADDRESS', 'https://example.com/help', 'a mail address'],
  ['VITE_PAYMENT_ENVIRONMENT', 'prod', '"production" or "sandbox"'],
])('a build for phones with %s "%s"', (name, value, sentence) => {
  const fault = faultIn({ ...SETTINGS, [name]: value });
  // `undefined` passes through `&&` and so expects no fault. A string need only match a part of
  // the sentence.
  expect(fault).toEqual(sentence && expect.stringMatching(sentence));
});
