/** Comments and replies. */
export const translatedTexts = {
  thisComment: 'this comment',
  noCommentsYet: 'no comments yet',
  addAReply: 'add a reply... 💭',
};

export const englishOnlyTexts = {
  pinnedComment: 'pinned comment',
  commentDeleted: 'comment deleted',
  commentingDisabled: 'commenting is disabled by moderators of this circle',
  seeMoreComments: 'see more comments',
  openCommentsChat: 'open comments chat',
  commentingNotAllowedOnDeletedPosts: 'commenting not allowed on deleted posts',
  postACommentTitle: 'Post a comment',
  inResponseTo: 'In response to',
  writeYourResponseHint: 'Write your response',
};
