/**
 * The texts that this package's components show by themselves, in English. The app's text tables include them and add
 * the translations.
 */
export type OmbrelUiTexts = typeof translatedTexts & typeof englishOnlyTexts & typeof screenReaderTexts;

/** Texts with a translation in every other language. */
export const translatedTexts = {
  // sign-in and onboarding
  signInWith: (provider: string) => `Sign in with ${provider}`,
  signUpWith: (provider: string) => `Sign up with ${provider}`,
  /** Inserted into `signInWith` and `signUpWith`. */
  phoneNumberProvider: 'phone number',
  signInWithUsername: 'Sign in with username',
  // fields
  characterCounter: (current: number, max: number) => `${current}/${max} character`,
  // lists
  tryAgain: 'try again',
  somethingWentWrong: 'Something went wrong, please try again',
  // video
  mute: 'mute',
  unmute: 'unmute',
  // polls
  tapLeftOrRight: 'tap left or right',
  yourVote: 'your vote',
  // posts and comments
  postsCount: (count: number | string) => `${count} ${String(count) === '1' ? 'post' : 'posts'}`,
  postsLower: 'posts',
  membersLower: 'members',
  photo: 'photo',
  video: 'video',
  post: 'post',
  membersCount: (count: number | string) => `${count} ${String(count) === '1' ? 'member' : 'members'}`,
  like: 'like',
  unlike: 'unlike',
  reply: 'reply',
  share: 'share',
  save: 'save',
  reportAction: 'report',
  deleteAction: 'delete',
  cancel: 'cancel',
  commentActions: 'comment actions',
  replyTo: (userName: string) => `reply to ${userName}`,
  closeAction: 'close',
  views: 'views',
  viewsCount: (count: string) => `${count} ${count === '1' ? 'view' : 'views'}`,
  join: 'join',
  noCirclesFound: 'no circles found\n\nmake sure you’ve joined at least one circle or create new one',
  joinedLabel: 'joined',
  settingsLabel: 'settings',
  noPostsYet: 'no posts yet!',
  beFirstToPost: 'be the first person to post here',
  // writing a post
  link: 'link',
  poll: 'poll',
  thought: 'thought',
  changeLink: 'change link',
  tapToPasteLink: '👆 tap to paste the link',
  microphone: 'microphone',
  permissionTurnedOff: (permission: string) => `${permission} is turned off`,
  givePermissionAccessHint: (permission: string) =>
    `make sure to give ombrel app access to ${permission} on your smartphone settings`,
  camera: 'camera',
  goToSettings: 'go to settings',
  // people
  followAction: 'follow',
  followingState: 'following',
  followersLabel: 'followers',
  followersCount: (count: string) => `${count} ${count === '1' ? 'follower' : 'followers'}`,
  likes: 'likes',
  // reports
  reportReasonTitle: 'report reason',
  selectReason: 'select reason',
  expressYourReportHint: 'express your report here',
};

/** Texts that are shown in English in every language. Add new texts here until their ten translations exist. */
export const englishOnlyTexts = {
  // bottom bar
  home: 'Home',
  navDiscover: 'Discover',
  chatLabel: 'Chat',
  navInbox: 'Inbox',
  // agreeing to the terms
  termsOfService: 'Terms of Service',
  ampersandJoiner: ' & ',
  privacyPolicyLabel: 'Privacy policy',
  userAgreement: 'user agreement',
  usingAppAgreement: 'by using Ombrel, you already agree to Ombrel App ',
  stopUsingIfDisagree: 'if you don’t agree to the terms, please stop using the app',
  okay: 'okay',
  // sign-in and onboarding
  next: 'Next',
  notificationsPermissionTitle: 'Notifications',
  beYourselfMotto: 'Be yourself and support your friends.',
  connectAccountAction: 'Connect Account',
  enterRobloxUsernameTo: 'Please enter your Roblox username to',
  getRewardsHighlight: ' get rewards ',
  andMore: 'and more.',
  noRobloxQuestion: 'Don’t have Roblox?',
  noRobloxHint:
    'If you don’t have Roblox or don’t want to connect your account, just click skip! You can add this on your profile later.',
  skipCapitalized: 'Skip',
  // expandable texts
  seeMoreLower: 'see more',
  seeLess: 'see less',
  // posts and comments
  postingWhatDisabled: (what: string) => `posting ${what} disabled`,
  postTypeDisabledByModerators: 'This type of post has been disabled by the moderators of this circle',
  pin: 'pin',
  unpin: 'unpin',
  commentsCapitalised: 'Comments',
  changingPinnedComment: 'changing pinned comment?',
  pinnedCommentWillChange: 'pinned comment in this post will be changed, do you wish to proceed?',
  currentPinnedComment: 'current pinned comment',
  yesContinue: 'yes, continue',
  creatorLabel: 'creator',
  postDeletedMessage: 'oops, seems like this post is deleted 🥺',
  recentLabel: 'Recent',
  // lists and sheets
  sent: 'sent',
  sendAction: 'send',
  ofConnector: 'of',
  shareCapitalised: 'Share',
  leaveACommentHint: 'Leave a comment',
  // people
  tagAFriendOrContact: 'tag a friend or contact',
  contactAccess: 'contact access',
  giveContactAccessHint: 'give contact access in settings to easily invite your friends',
  // deleted content
  commentDeletedMessage: 'oops, seems like this comment is deleted 🥺',
};

/** Texts for screen readers only. If a language has no translation, the English text is used. */
export const screenReaderTexts = {
  backLabel: 'back',
  addPostLabel: 'add a post',
  loadingLabel: 'loading',
  refreshLabel: 'refresh',
  unreadCountLabel: (count: number) => `${count} unread`,
  countryCodeLabel: 'country code',
  playLabel: 'play',
  pauseLabel: 'pause',
  replayLabel: 'play again',
  fullScreenLabel: 'full screen',
  leaveFullScreenLabel: 'leave full screen',
  videoLabel: 'video',
  videoPositionLabel: 'position in the video',
  leftAnswerLabel: 'left answer',
  rightAnswerLabel: 'right answer',
  dislikeLabel: 'dislike',
  moreOptionsLabel: 'more options',
  postLabel: 'Post',
  revealLabel: 'show the picture',
  selectLabel: 'select',
  clearLabel: 'clear',
  addPictureLabel: 'add a picture',
  chooseAnotherLabel: 'choose another',
};
