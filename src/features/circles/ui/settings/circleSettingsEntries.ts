import type { ImageName } from 'ombrel_ui_components/src/assets/images';
import { isFeatureEnabled } from '../../../../core/feature_flags/featureFlags';
import { openPage } from '../../../../core/navigation/navigation';
import { showNotImplemented } from '../../../../core/overlays/showNotImplemented';
import type { Strings } from '../../../../localization/textTable';
import type { Circle } from '../../domain/circle';
import { openCircleInfo } from '../info/openCircleInfo';
import { openInviteOptions } from '../shared/openInviteOptions';
import { openNotificationSheet } from './openNotificationSheet';

export interface CircleSettingsEntry {
  readonly title: string;
  readonly emoji?: string;
  readonly icon?: ImageName;
  /** Hidden if 0. */
  readonly count?: number;
  /** If false, the entry is dimmed. */
  readonly isAllowed: boolean;
  readonly open: () => unknown;
  /** True for the entry that sends a notification to all members. Its `open` returns true if one was sent. */
  readonly sendsNotification?: true;
  /** The message shown instead if `isAllowed` is false. Without a message, the entry opens for all users. */
  readonly restriction?: { readonly title: string; readonly message: string };
}

/** The entries of a circle's settings, in display order. */
export function circleSettingsEntries(circle: Circle, texts: Strings): readonly CircleSettingsEntry[] {
  const { id, permissions } = circle;
  const entries: readonly (CircleSettingsEntry | false)[] = [
    isFeatureEnabled('sendCirclePushEnabled') && {
      title: texts.sendNotification,
      emoji: '🔔',
      isAllowed: permissions.canManageCircle,
      open: openNotificationSheet,
      sendsNotification: true,
      restriction: {
        title: texts.sendingNotificationsRestricted,
        message: texts.noPermissionToSendPushNotifications,
      },
    },
    {
      title: texts.reports,
      emoji: '🚩️',
      count: circle.reportsCount,
      isAllowed: permissions.canManageReports,
      open: () => openPage('CircleReports', { circleId: id }),
      restriction: {
        title: texts.manageReportsRestrictedTitle,
        message: texts.manageReportsRestrictedMessage,
      },
    },
    isFeatureEnabled('customRoles') && {
      title: texts.rolesEntry,
      emoji: '👥',
      isAllowed: permissions.canManageRoles,
      open: () => openPage('CircleRoles', { circleId: id }),
      restriction: {
        title: texts.manageRolesRestrictedTitle,
        message: texts.manageRolesRestrictedMessage,
      },
    },
    {
      title: texts.inviteUsers,
      emoji: '📨',
      isAllowed: permissions.canManageUsers,
      open: () => openInviteOptions(id),
      restriction: { title: texts.inviteUsersRestrictedTitle, message: texts.inviteUsersRestrictedMessage },
    },
    circle.role === 'DIRECTOR' && {
      title: texts.linkDiscord,
      icon: 'assets/images/discord.webp',
      isAllowed: true,
      open: () => openPage('Discord', { circleId: id }),
    },
    {
      title: texts.bannedUsersTitle,
      emoji: '⛔',
      isAllowed: permissions.canManageUsers,
      open: () => openPage('BannedUsers', { circleId: id }),
      restriction: { title: texts.banUsersRestrictedTitle, message: texts.banUsersRestrictedMessage },
    },
    {
      title: texts.blacklistedWords,
      emoji: '🚫️',
      isAllowed: permissions.canManageCircle,
      open: () => openPage('BlacklistedWords', { circleId: id }),
      restriction: {
        title: texts.manageBlacklistRestrictedTitle,
        message: texts.manageBlacklistRestrictedMessage,
      },
    },
    {
      title: texts.editCircle,
      emoji: '✍️',
      isAllowed: permissions.canManageCircle,
      open: () => openPage('EditCircle', { circleId: id }),
      restriction: { title: texts.editCircleRestrictedTitle, message: texts.editCircleRestrictedMessage },
    },
    isFeatureEnabled('circleConfig') && {
      title: texts.circleConfig,
      emoji: '⚙️',
      isAllowed: permissions.canManagePosts || permissions.canManageMessages || permissions.canManageComments,
      open: () => openPage('CircleConfig', { circleId: id }),
      restriction: {
        title: texts.circleConfigRestrictedTitle,
        message: texts.circleConfigRestrictedMessage,
      },
    },
    isFeatureEnabled('isCirclePrivacyDiscoverableEnabled') && {
      title: texts.privacyAndDiscoverability,
      emoji: '🔏️',
      isAllowed: true,
      open: () => showNotImplemented(),
    },
    {
      title: texts.permissionManageCircle,
      emoji: '🔧',
      isAllowed: permissions.canManageCircle,
      open: () => openCircleInfo(id),
    },
  ];
  return entries.filter((entry) => entry !== false);
}
