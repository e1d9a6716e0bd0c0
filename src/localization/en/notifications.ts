import { plural } from '../plural';

/** The list of notifications, and their settings. */
export const translatedTexts = {
  sentYouAnInvite: (userName: string) => `${userName} sent you an invite ✨`,
  glitterbombedYou: (userName: string) => `✨ ${userName} glitterbombed you ✨`,
  removedPost: 'removed post',
  postRemovedBecause: 'your post was removed because',
  containedForbiddenGraphicContent: 'it contained graphic content which is forbidden',
  pleaseReferTo: 'please refer to',
  termsWord: 'terms',
  forMoreDetails: 'for more details',
  removedYourPostFromCircle: 'removed your post from the circle',
  circleModLabel: (circleName: string) => `${circleName} mod`,
  notificationsTitle: 'notifications',
  notificationLeftComment: 'left a comment on your post',
  notificationStartedFollowing: 'started following you',
  notificationGlitterbombed: 'glitterbombed you',
  notificationReactedToPost: 'reacted to your post',
  notificationSettingLikes: 'likes',
  notificationSettingComments: 'comments',
  notificationSettingNewFollowers: 'new followers',
  notificationSettingMentions: 'mentions',
  notificationSettingDirectMessages: 'direct messages',
  notificationSettingFollowedPosts: 'post from accounts you follow',
  notificationSettingCircleChats: 'circle chats',
  notificationSettingGroupChats: 'group chats',
};

export const englishOnlyTexts = {
  notificationSomeoneSavedPost: 'someone saved your post',
  notificationSomeoneSharedPost: 'someone shared your post',
  notificationSeedsReceived: (amount: string) => `${amount} ${plural.en(amount, 'seed', 'seeds')} received`,
  notificationSentYouSeeds: (userName: string) => `${userName} sent you seeds`,
  notificationBannedFrom: (circleName: string) => `you have been banned from ${circleName}`,
  notificationUnbannedFrom: (circleName: string) => `you have been unbanned from ${circleName}`,
  notificationReportReceived: (subject: string) => `${subject} - report received`,
  notificationReportedPost: (userName: string) => `${userName} reported a post`,
  notificationAccountBanned: 'your account has been banned',
  notificationAccountUnbanned: 'your account has been unbanned',
  notificationPostRemoved: 'your post got removed',
  notificationPostRemovedFrom: (circleName: string) => `your post got removed from ${circleName}`,
  notificationCloseToLead: (circleName: string, userName: string) =>
    `${userName} is close to taking the lead in ${circleName} circle election.`,
  notificationTookLead: (circleName: string, userName: string) =>
    `${userName} has taken the lead in ${circleName} circle elections`,
  circleJoinedTitle: 'Circle joined',
  notificationJoinedCircle: (circleName: string, userName: string) =>
    `${userName} has joined ${circleName} circle`,
  circleInvitationTitle: 'Circle invitation',
  notificationInvitedToJoin: (circleName: string, userName: string) =>
    `${userName} invited you to join ${circleName}`,
  invitedFriendTitle: 'Invited friend',
  notificationSettingCommentLikes: 'comments likes',
  notificationSettingPostSaves: 'saves',
  notificationSettingPostShares: 'shares',
  notificationSettingGlitterBombs: 'glitterbomb',
  notificationSettingCircleJoins: 'circle joins',
  notificationSettingCircleInvites: 'circle invites',
  notificationSettingSeeds: 'seeds',
};
