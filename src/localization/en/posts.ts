/** Feeds, and posts wherever they are shown or shared. */
export const translatedTexts = {
  shareTo: 'share to',
  postToCircle: 'post to circle',
  topPostsAllTime: 'TOP POSTS ALL TIME',
  topPostsThisWeek: 'TOP POSTS THIS WEEK',
  topPostsThisMonth: 'TOP POSTS THIS MONTH',
  newPosts: 'NEW POSTS',
  sortPostsBy: 'sort posts by',
  deletePostConfirm: 'are you sure you want to delete this post? this action cannot be undone',
  deletePost: 'delete post',
};

export const englishOnlyTexts = {
  sendTo: 'send to',
  selectPost: 'select post',
  deleteSelectedCount: (count: number) => `delete selected (${count})`,
  /** The verb; the noun is `postLabel`. */
  postCapitalized: 'Post',
  successfullyPosted: 'successfully posted',
  shareWithFriends: 'share this with your friends!',
  sendToFriends: 'send to friends',
  writeAMessage: 'write a message',
  forYou: 'for you',
  shareTargetSms: 'SMS',
  shareTargetSnapchat: 'Snapchat',
  shareTargetInstagram: 'Instagram',
  shareTargetStories: 'Stories',
  shareTargetTelegram: 'Telegram',
  shareTargetMessenger: 'Messenger',
  vibeLabel: 'Vibe',
  deletePostsConfirm: 'are you sure you want to delete these posts? this action cannot be undone',
  deletePostsCount: (count: number) => `delete posts (${count})`,
  copyLinkAction: 'Copy Link',
  copiedCapitalized: 'Copied',
};
