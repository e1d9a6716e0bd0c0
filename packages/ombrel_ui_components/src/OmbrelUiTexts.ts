/** The texts that the parts of this package show by themselves. The app's text table fits. */
export type OmbrelUiTexts = {
  // bottom bar
  home: string;
  navDiscover: string;
  chatLabel: string;
  navInbox: string;
  // agreeing to the terms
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
  somethingWentWrong: string;
  // texts that fold
  seeMoreLower: string;
  seeLess: string;
  // video
  mute: string;
  unmute: string;
  // polls
  tapLeftOrRight: string;
  yourVote: string;
  // posts and comments
  postsCount: (count: number) => string;
  photo: string;
  video: string;
  post: string;
  postingWhatDisabled: (what: string) => string;
  postTypeDisabledByModerators: string;
  postCapitalized: string;
  membersCount: (count: number) => string;
  like: string;
  unlike: string;
  reply: string;
  share: string;
  save: string;
  reportAction: string;
  deleteAction: string;
  pin: string;
  unpin: string;
  cancel: string;
  commentActions: string;
  commentsCapitalised: string;
  changingPinnedComment: string;
  pinnedCommentWillChange: string;
  currentPinnedComment: string;
  yesContinue: string;
  creatorLabel: string;
  replyTo: (userName: string) => string;
  closeAction: string;
  postDeletedMessage: string;
  views: string;
  join: string;
  recentLabel: string;
  noCirclesFound: string;
  joinedLabel: string;
  settingsLabel: string;
  noPostsYet: string;
  beFirstToPost: string;
  // lists and sheets
  sent: string;
  sendAction: string;
  ofConnector: string;
  shareCapitalised: string;
  leaveACommentHint: string;
  // people
  followAction: string;
  followingState: string;
  followersLabel: string;
  likes: string;
  tagAFriendOrContact: string;
  contactAccess: string;
  giveContactAccessHint: string;
  // what is gone
  commentDeletedMessage: string;
  // reports
  reportReasonTitle: string;
  selectReason: string;
  expressYourReportHint: string;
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
  videoLabel: string;
  videoPositionLabel: string;
  leftAnswerLabel: string;
  rightAnswerLabel: string;
  dislikeLabel: string;
  moreOptionsLabel: string;
  revealLabel: string;
  selectLabel: string;
  clearLabel: string;
  addPictureLabel: string;
};
