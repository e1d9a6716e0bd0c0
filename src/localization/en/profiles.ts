import { plural } from '../plural';

/** Profiles, and people who follow, block and look for each other. */
export const translatedTexts = {
  usersResults: 'users results',
  unsavedProfileInfo: 'unsaved profile info',
  editedProfileInfo: 'you have edited the info on your profile',
  searchUser: 'search user',
  unfollowAction: 'unfollow',
  unblock: 'unblock',
  block: 'block',
  bio: 'bio',
  shareProfile: 'share profile',
  editProfile: 'edit profile',
  glitterbombLabel: 'Glitterbomb',
  circleResults: 'circle results',
  userResults: 'user results',
};

export const englishOnlyTexts = {
  blocked: 'Blocked',
  follow: 'Follow',
  followMeOnProfileLink: (profileLink: string) => `Hey! Follow me on Ombrel ${profileLink}`,
  nameCannotBeEmpty: 'your name cannot be empty',
  glitterbombAction: 'Glitterbomb',
  /** Label of a number; `following` is the state after tapping `follow`. */
  followingLabel: 'Following',
  following: 'Following',
  usernameCopied: 'username copied',
  /** Shown next to or below the number, which isn't part of the text. */
  followersCapitalized: (count: number) => plural.en(count, 'Follower', 'Followers'),
  viewsCapitalized: 'Views',
  vibeCheckTitle: 'Vibe Check',
  postVibeLabel: 'Post Vibe',
  commentVibeLabel: 'Comment Vibe',
  editProfileButton: 'Edit profile',
  shareProfileLinkTitle: 'Share this link to your profile',
  inviteYourContacts: 'Invite your contacts',
  comeJoinMe: (link: string) => `Come join me on Ombrel! ${link}`,
  searchFriendsAndContactsHint: 'search through friends and contacts',
};
