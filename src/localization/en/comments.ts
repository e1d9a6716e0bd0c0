/** Comments and replies. */
export const translated = {
  thisComment: 'this comment',
  commentActions: 'comment actions',
  reply: 'reply',
  replyTo: (userName: string) => `reply to ${userName}`,
  addAReply: 'add a reply... 💭',
};

export const shared = {
  pin: 'pin',
  unpin: 'unpin',
  pinnedComment: 'pinned comment',
  changingPinnedComment: 'changing pinned comment?',
  pinnedCommentWillChange: 'pinned comment in this post will be changed, do you wish to proceed?',
  currentPinnedComment: 'current pinned comment',
  yesContinue: 'yes, continue',
  commentDeleted: 'comment deleted',
  commentDeletedMessage: 'oops, seems like this comment is deleted 🥺',
  commentingDisabled: 'commenting is disabled by moderators of this circle',
  commentsCapitalised: 'Comments',
  seeMoreComments: 'see more comments',
  openCommentsChat: 'open comments chat',
  commentingNotAllowedOnDeletedPosts: 'commenting not allowed on deleted posts',
  postACommentTitle: 'Post a comment',
  inResponseTo: 'In response to',
  writeYourResponseHint: 'Write your response',
  leaveACommentHint: 'Leave a comment',
};
