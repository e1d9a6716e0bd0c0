// Bundled into one download, because the connection may be lost during the onboarding.
export { BirthdayPage } from './birthday/BirthdayPage';
export { FindFriendsPage } from './friends/FindFriendsPage';
export { FindFriendsSplashPage } from './friends/FindFriendsSplashPage';
export { InviteFriendsPage } from './friends/InviteFriendsPage';
export { InterestsPage } from './interests/InterestsPage';
export { LanguageStepPage } from './LanguageStepPage';
export { PermissionsPage } from './PermissionsPage';
export { DisplayNamePage } from './profile/DisplayNamePage';
export { GenderPage } from './profile/GenderPage';
export { ProfilePhotoPage } from './profile/ProfilePhotoPage';
export { UsernamePage } from './profile/UsernamePage';
export { ConnectRobloxPage } from './roblox/ConnectRobloxPage';
export { RobloxUsernamePage } from './roblox/RobloxUsernamePage';
