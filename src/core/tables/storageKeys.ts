/** The names under which `LocalStorage` keeps values. Devices hold them, so they never change. */
export const storageKeys = {
  // The session
  keyAuthUrl: 'keyAuthUrl',
  keyAuthResponse: 'keyAuthResponse',
  keyRefreshToken: 'keyRefreshToken',
  keyOrganizationUrl: 'keyOrganizationUrl',
  keyLanguage: 'keyLanguage',
  keyLangSwitchedInLogin: 'keyLangSwitchedInLogin',
  keyUserName: 'username',
  keyUserRef: 'userRef',

  // Per user: the user's id follows the name
  /** Not a password: true once the user has changed the initial one. */
  keyPassword: 'password',
  keyUserIntro: 'keyUserIntro_',
  keyIntroScreenShownCount: 'keyIntroScreenShownCount',
  keyTermsAndConditions: 'keyTermsAndConditions',
  keyOtp: 'keyOtp',
  keyAppSwitchModal: 'keyAppSwitchModal',
  /** After the id comes the db pointer, in lower case. */
  keyIsConsentEnabled: 'keyIsConsentEnabled',
  /** Followed by "-", the id, "-" and the db pointer. */
  searchHistory: 'searchHistory',
  /** Likewise, and then "-" and the activity's id. */
  keyUnsavedAnswers: 'keyUnsavedAnswers',
  /** Likewise, and then "-" and the coaching's id. */
  keyBegunAnew: 'keyBegunAnew',
  /** Followed by "-", the id, "-" and the db pointer: what the chat's database hasn't confirmed. */
  keyUnsentMessages: 'keyUnsentMessages',
  /** Likewise, and then "-" and the composer: what was begun there. */
  keyBegunText: 'keyBegunText',

  /** When this device first joined a classic class. */
  keyClassDevice: 'keyClassDevice',

  /** What ended sessions have left unsent, of everybody. */
  keyHeldWrites: 'keyHeldWrites',

  // What has been shown once: the intro, coach marks, announcements
  keyLoginIntro: 'keyLoginIntro',
  keyDocumentCM: 'keyDocumentCM_',
  keyActivityCM: 'keyActivityCM',
  keyVideoCM: 'keyVideoCM',
  keyQrCoachMark: 'keyCoachMark',
  keyContestIds: 'keyContestIds',
  isJourneyTooltipDisplayed: 'isJourneyTooltipDisplayed',
  isBuzzTooltipDisplayed: 'isBuzzTooltipDisplayed',

  // What one screen leaves for another
  keyLastNotification: 'lastNotification',
  keyLastInitialNotificationId: 'keyLastInitialNotificationId',
  keyLastInitialNotificationData: 'keyLastInitialNotificationData',
  keyNotificationScrollPosition: 'keyNotificationScrollPosition',
  keyClassroomLiveSessionId: 'keyClassroomLiveSessionId',
  keyRecommendationCategoryId: 'keyRecommendationCategoryId',
  keyNewSearchEnabled: 'keyNewSearchEnabled',

  // The app switch
  keyIsSwitchedFromWhiteLabelApp: 'keyIsSwitchedFromWhiteLabelApp',
  keyWhiteLabelAppConfig: 'keyWhiteLabelAppConfig',
  keyClientLogoConfig: 'keyClientLogoConfig',
  keyAppLoadedInDefaultFlow: 'keyAppLoadedInDefaultFlow',
} as const;
