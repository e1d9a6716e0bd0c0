/** Settings, connected accounts and the end of a session. */
export const translated = {
  deleteAccountButton: 'delete account',
  notificationSettings: 'notification settings',
  onlyDmsFromFollowed: 'only receive dms from people you follow',
  signOut: 'sign out',
  privacySettingsLabel: 'privacy settings',
  blockedList: 'blocked list',
  signOutConfirm: 'are you sure you want to sign out of ombrel?',
  yesSignOut: 'yes, sign out',
  privacySettingsTitle: 'privacy settings',
  deleteAccountConfirm: 'are you sure you want to delete your account?',
  deleteAccountAction: 'delete account',
};

export const shared = {
  buildInfoCopied: 'build info copied to the clipboard',
  buildInfoLine: (version: string, buildNumber: string, store: string) =>
    `Ombrel ${version} (${buildNumber}) - ${store}`,
  systemInfoLine: (platform: string, osVersion: string) => `System: ${platform} ${osVersion}`,
  deviceInfoLine: (deviceModel: string) => `Device: ${deviceModel}`,
  reportAProblem: 'report a problem',
  termsAndConditions: 'terms and conditions',
  privacyPolicy: 'privacy policy',
  enterRobloxUsername: 'Enter Roblox username here',
  correctUsernameHint: 'Make sure you put in the correct username.',
  connectAccounts: 'connect accounts',
  connect: 'connect',
  addAccountsToProfile: 'add accounts to your profile',
  connectedAccountsPrivacyNote:
    'this information will not be shared outside of Ombrel without your permission, and is used in accordance with Ombrel’s ',
  accountConnectedMessage: (platform: string) => `you have successfully connected your ${platform} to Ombrel`,
  connectedAt: (date: string) => `Connected at ${date}`,
  connectedAccountsTitle: 'connected accounts',
  addAccountAction: 'Add Account',
  accountAddedTitle: 'Account Added',
  enterRobloxUsernameHint: 'Please enter your Roblox username.',
  robloxAccountAdded: 'Your Roblox account has been added.',
  checkUsernameHint: 'Make sure your username is correct.',
  editUsernameAction: 'edit username',
  robloxUsernameChangeWait: 'wait a week to change Roblox username again',
};
