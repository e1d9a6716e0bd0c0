/** Changing a circle, inviting and notifying its members, and its link to Discord. */
export const translatedTexts = {
  editCircleInfoAlt: 'edit circle info',
  editCircleInfo: 'edit circle info',
  editedCircleInfo: 'you have edited the info for this circle',
  sendPushNotificationToCircle: 'send push notification',
  pastePostLinkHint: 'paste post link here',
  notificationBodyHint: 'notification body text',
  circlePushNotificationInfo:
    'the circle mod team can send one push notification to everyone in the circle each day.',
  sendCirclePushNotification: 'send push notification',
  circleSettingsTitle: 'circle settings',
  inviteByUsername: 'invite by username',
  copyInviteLink: 'copy invite link',
  noDiscordWebhook: 'this isn’t the address of a Discord webhook',
  circleTextReplaced:
    'somebody else has written this text anew meanwhile. save again to put yours in its place',
  webhookNotConnected: 'the webhook isn’t connected yet. it will be gone once you leave',
};

export const englishOnlyTexts = {
  circlePrivacy: 'circle privacy',
  editCircle: 'edit circle',
  privacyAndDiscoverability: 'privacy & discoverability',
  sendNotification: 'send notification',
  circleConfig: 'circle config',
  linkDiscord: 'link Discord',
  discordIntegrationTitle: 'Discord Integration',
  discordIntegrationDescription:
    'supervise your Ombrel circle and Discord server seamlessly, with the ability to manage both interchangeably',
  discordServerWebhook: 'discord server webhook',
  webhookLabel: 'webhook',
  revokeIntegration: 'revoke integration',
  revokeDiscordIntegrationConfirm: 'are you sure you want to revoke discord integration?',
  yesRevoke: 'yes, revoke',
  revokeAction: 'revoke',
  serverAlreadyConnected: '*a server is already connected',
};
