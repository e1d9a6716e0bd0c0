/** The texts that the parts of this package show by themselves. The app's text table fits. */
export type OmbrelUiTexts = {
  // bottom bar
  home: string;
  navDiscover: string;
  chatLabel: string;
  navInbox: string;
  // agreeing to the terms
  agreeTo: string;
  termsOfService: string;
  ampersandJoiner: string;
  privacyPolicyLabel: string;
  userAgreement: string;
  usingAppAgreement: string;
  stopUsingIfDisagree: string;
  okay: string;
  // sign-in and onboarding
  signInWith: (provider: string) => string;
  signUpWith: (provider: string) => string;
  phoneNumberProvider: string;
  next: string;
  notificationsPermissionTitle: string;
  beYourselfMotto: string;
  connectAccountAction: string;
  enterRobloxUsernameTo: string;
  getRewardsHighlight: string;
  andMore: string;
  noRobloxQuestion: string;
  noRobloxHint: string;
  skipCapitalized: string;
  // fields
  characterCounter: (current: number, max: number) => string;
  // lists
  tryAgain: string;
  // texts that fold
  seeMoreLower: string;
  seeLess: string;
  // video
  mute: string;
  unmute: string;
  // only spoken by screen readers
  backLabel: string;
  addPostLabel: string;
  loadingLabel: string;
  refreshLabel: string;
  unreadCountLabel: (count: number) => string;
  countryCodeLabel: string;
  playLabel: string;
  pauseLabel: string;
  replayLabel: string;
  fullScreenLabel: string;
  leaveFullScreenLabel: string;
  videoPositionLabel: string;
};
