/** The moments and buttons that are reported. Their names are known outside, so misspellings stay. */

export type AnalyticsEvent =
  | 'notificationShown'
  | 'notificationClicked'
  | 'notificationOpenedApp'
  | 'otpRequested'
  | 'otpSubmitted'
  | 'otpVerified'
  | 'mobileNumberVerificationFailed'
  | 'otpVerificationFailed'
  | 'resendOtpRequested'
  | 'usernameUpdateError'
  | 'userRegistrationSuccesssful'
  | 'userLoggedIn'
  | 'launchedGame'
  | 'overlayPermissionGranted'
  | 'recorderPermissionGranted'
  | 'usageStatsPermissionGranted'
  | 'referralCodeCopied'
  | 'highlightDismissed'
  | 'wip'
  | 'referrerShownOnHookScreen'
  | 'referralCodeSubmitted'
  | 'referralCodeValidated'
  | 'incorrectReferralCode'
  | 'hapticFeedbackToggle'
  | 'appUpdated'
  | 'appInstalled'
  | 'viewedWalletTransactionHistory'
  | 'walletAddCashSuccess'
  | 'walletAddCashFailed'
  | 'walletAddCashCancelled'
  | 'genderSelected'
  | 'contestFilterItemSelected'
  | 'visitedCashBattle'
  | 'visitedConfigBattle'
  | 'jusPayPaymentSuccessful'
  | 'jusPayPaymentFailed'
  | 'userCardEditTapped'
  | 'userInfoPopUpShown'
  | 'viewedRewardScreen'
  | 'viewedAccountScreen'
  | 'viewedHomeScreen'
  | 'viewedDailyRewardsScreen'
  | 'getInTouch'
  | 'fingerprintInitFailed'
  | 'fetchFingerprint'
  | 'fetchFingerprintFailed'
  | 'fingerprintUpdatePopupShown'
  | 'emptyFingerprint'
  | 'backToLiveFromMaintenancePopupShown'
  | 'userContestCompleted'
  | 'guaranteedTooltipViewed'
  | 'sawJoinContestBottomSheet'
  | 'sawHeadsUpWarningDialog'
  | 'addCashWithJoinContest'
  | 'bonusExpiration'
  | 'hasBgmiInstalled'
  | 'hasBgmiNotInstalled'
  | 'hasBgmiFailed'
  | 'loggedOutSession'
  | 'cantJoinContestPopupShown'
  | 'tapScrollMore'
  | 'contestFilter'
  | 'contestTransparencyScreenViewed'
  | 'tappedDrawerItem'
  | 'pullDownToRefresh'
  | 'contestCodeCopied'
  | 'customTournamentEditEntry'
  | 'customContestCreated'
  | 'howDoIEarnThisPopup'
  | 'dailyRewardDayTapped'
  | 'customPPDValidatedAndSaved';

/**
 * The reported name is derived from the member itself, so renaming one here changes what is sent,
 * unless EXCEPTIONS has an entry for it: walletAddCash goes out as wallet_add_cash_btn_pressed. A
 * new button needs only its line here; the table and the set below are for those that differ from
 * the rest.
 */
export type AnalyticsButton =
  | 'continueAction'
  | 'retry'
  | 'allowRecorderPermission'
  | 'allowOverlayPermission'
  | 'allowUsageStatsPermission'
  | 'signupWithMobile'
  | 'setUsername'
  | 'back'
  | 'launchGame'
  | 'downloadApkUpdate'
  | 'highlighterSkip'
  | 'confirmMobileNumberOTP'
  | 'referralCodeShare'
  | 'nudgeReferredUser'
  | 'nudgeNotifiedReferredUser'
  | 'followOn'
  | 'claimDailyStreak'
  | 'claimSignUpBonus'
  | 'haveReferralCode'
  | 'cashBattleReportUser'
  | 'entryFee'
  | 'termsAndCondition'
  | 'submiyKYCForm'
  | 'copyTransactionId'
  | 'walletAddCash'
  | 'walletWithdrawCash'
  | 'walletEarnCash'
  | 'walletKycRequired'
  | 'joinContest'
  | 'addCashForJoinContest'
  | 'cashDealSelected'
  | 'verify'
  | 'contestFilterSave'
  | 'leaveContest'
  | 'mimoTransactionTickerTapped'
  | 'bonusInfoButtonTapped'
  | 'releaseNotesTapped'
  | 'howToPlayInfo'
  | 'gameButtonTapped'
  | 'allowPermissionForContacts'
  | 'inviteContact'
  | 'contestCard'
  | 'appealForFingerPrintCorrection'
  | 'fingerprintPopupNo'
  | 'fingerprintPopupYes'
  | 'appUpdateViewDetails'
  | 'popupPageClosed'
  | 'closePopup'
  | 'closeBottomSheet'
  | 'contestDetailEntryFee'
  | 'languageSelector'
  | 'headUpCommitmentWarningGotIt'
  | 'hookMoveForward'
  | 'rejectedTransactionInfoTapped'
  | 'goToTournament'
  | 'notificationBottomSheetTapped'
  | 'cancelledGameTileTapped'
  | 'cancelledGameAlertIconTapped'
  | 'developerMenu'
  | 'myContestTileMoreContestsTapped'
  | 'shareContestButtonTapped'
  | 'joinAnotherContestTapped'
  | 'gotToHomeScreen'
  | 'reportTabsUnsupported'
  | 'cashBattleReportUserReasonSelected'
  | 'advanceContestFilter'
  | 'cashBattleUserTransparency'
  | 'helpCenter'
  | 'languageSelected'
  | 'activeContestTileTapped'
  | 'refreshLeaderboard'
  | 'singUpBonusLetsGoCTA'
  | 'reminderNotifyMeTapped'
  | 'contestInviteCodeShare'
  | 'invitePlayersCustomContest'
  | 'selectEntryFeeForCustomTournament'
  | 'mapForCustomTournament'
  | 'continueEntryCustomContest'
  | 'continueGameCustomContest'
  | 'continueTimeCustomContest'
  | 'confirmCustomContest'
  | 'customContestGroupInviteLink'
  | 'joinCustomContestChatGroupLink'
  | 'customPPDDiscarded'
  | 'customPPDSave'
  | 'customPPDEdit'
  | 'playAgain'
  | 'tryGame'
  | 'openSandboxGames'
  | 'showLuckyGameHitHint'
  | 'confirmationPopupButton'
  | 'roundBar'
  | 'roundBarFtue'
  | 'practiceSummaryDone'
  | 'updateGamePreference'
  | 'updateShowGroupPreferences'
  | 'userGamePreferencesFTUE'
  | 'exploreTwist'
  | 'joinTwistTournament'
  | 'refreshPPD';

/** These the native side treats with more care. */
export const KEY_EVENTS: ReadonlySet<AnalyticsEvent> = new Set<AnalyticsEvent>([
  'appInstalled',
  'appUpdated',
  'hasBgmiFailed',
  'hasBgmiInstalled',
  'hasBgmiNotInstalled',
  'launchedGame',
  'otpVerified',
  'overlayPermissionGranted',
  'recorderPermissionGranted',
  'usageStatsPermissionGranted',
  'userContestCompleted',
  'userRegistrationSuccesssful',
  'walletAddCashCancelled',
  'walletAddCashSuccess',
]);

/**
 * Membership becomes the last argument of the native call in trackButton: true for joinContest,
 * false for back. The element type makes the compiler refuse an entry that is not a known button,
 * so a renamed member cannot linger here unnoticed.
 */
export const KEY_BUTTONS: ReadonlySet<AnalyticsButton> = new Set<AnalyticsButton>([
  'allowOverlayPermission',
  'allowPermissionForContacts',
  'allowRecorderPermission',
  'allowUsageStatsPermission',
  'claimDailyStreak',
  'claimSignUpBonus',
  'confirmMobileNumberOTP',
  'hookMoveForward',
  'joinAnotherContestTapped',
  'joinContest',
  'languageSelector',
  'setUsername',
  'shareContestButtonTapped',
  'walletAddCash',
  'walletWithdrawCash',
  'referralCodeShare',
]);

/** A capital or a digit begins a word, each for itself: "submiyKYCForm" is submiy_k_y_c_form. */
export const toSnakeCase = (name: string): string => {
  // Built letter by letter: "level2" passes l, e, v, e, l unchanged, then 2 adds an underscore and
  // itself, giving level_2. Two digits are split as well, so "level22" would be level_2_2. An
  // empty name stays empty.
  let snake = '';
  // True until the first character that is not an underscore has been handled. It keeps a name
  // from gaining an underscore at its front: "ABC" becomes a_b_c, not _a_b_c.
  let isLeading = true;
  for (const letter of name) {
    // Whatever has no lower-case form equals its own upper case, so digits and underscores count
    // as upper here too. That is how a digit comes to begin a word, and why the underscore needs
    // its own check below.
    const isUpper = letter === letter.toUpperCase();
    // The first branch adds no separator and only updates isLeading, which stays true while
    // underscores go by. In "_aB" the underscore keeps it true, the a ends it, and the B then gets
    // its separator: _a_b.
    if (!isUpper || isLeading) isLeading &&= letter === '_';
    else if (letter !== '_') snake += '_';
    snake += letter.toLowerCase();
  }
  return snake;
};

/**
 * Names that the general rule would not produce. By the rule, resendOtpRequested would be
 * resend_otp_requested, and confirmMobileNumberOTP would end in o_t_p. Entries for buttons are
 * written without the ending, which buttonName adds: 'continue' is sent as continue_btn_pressed.
 */
const EXCEPTIONS: Partial<Record<AnalyticsEvent | AnalyticsButton, string>> = {
  resendOtpRequested: 're_send_otp_requested',
  userRegistrationSuccesssful: 'user_registration_successful',
  continueAction: 'continue',
  confirmMobileNumberOTP: 'confirm_mobile_number_otp',
};

/**
 * The table comes first and the rule applies to whatever it lacks. Events and buttons share the
 * table, so a member with the same name in both types would share its entry too.
 */
const nameOf = (member: AnalyticsEvent | AnalyticsButton) => EXCEPTIONS[member] ?? toSnakeCase(member);

export const eventName = (event: AnalyticsEvent): string => nameOf(event);
/**
 * The ending is added after the lookup, so it also follows the names from EXCEPTIONS, and it sets
 * a button apart from an event with a similar name.
 */
export const buttonName = (button: AnalyticsButton): string => `${nameOf(button)}_btn_pressed`;
