/**
 * The server's words that the app has to understand. A sentence that holds any of them stays as it is, whatever language
 * the request names.
 */
export const serverPhrases = {
  userNotFound: /user not found/,
  nothingFound: /no rows/,
  sessionIsOver: /Oops! Please login again/,

  loginIsRestricted: /^LoginRestrictedException$/,
  hasNoReason: /^(null|unknown)$/,
  numberIsLinked: /already linked this number to another/,
  otherAccount: /another account/,
  otherDevice: /another device/,
  unknownDevice: /fingerprint is empty/,

  isInTournament: /in a cash battle/,
  contestIsFull: /^Full$/,
  isPlayedElsewhere: /playing on another phone/,
  rewardIsClaimed: /reward already claimed/,
  coinsAreEarned: /already earned/i,
  panIsTaken: /pan already exist/i,
  noKycAttemptsLeft: /kyc attempts reached/i,
} as const;

export type ServerPhrase = keyof typeof serverPhrases;

export const holdsPhrase = (words: string, phrase: ServerPhrase): boolean =>
  serverPhrases[phrase].test(words);
