import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { runVoidMutation } from '../../../core/graphql/runVoidMutation';
import { readBool, readObject, readText } from '../../../core/json';
import { mapFailure } from '../../../core/result';
import {
  notificationSettingKinds,
  type NotificationSettingKind,
  type NotificationSettings,
} from '../domain/notificationSettings';

const kinds = Object.keys(notificationSettingKinds) as NotificationSettingKind[];

export const getNotificationSettings = () =>
  mapFailure(
    runGraphQLQuery(
      `query { getNotificationSettings { notificationId ${kinds.join(' ')} } }`,
      (data): NotificationSettings => {
        const settings = readObject(data, 'getNotificationSettings');
        const flags = kinds.map((kind) => [kind, readBool(settings, kind)]);
        return {
          notificationId: readText(settings, 'notificationId'),
          ...(Object.fromEntries(flags) as Record<NotificationSettingKind, boolean>),
        };
      },
    ),
    failureOf('GetNotificationSettingsFailure'),
  );

export const upsertNotificationSettings = (settings: NotificationSettings) =>
  runVoidMutation(
    'UpdateNotificationSettingsFailure',
    `mutation upsertNotificationSettings($settings: NotificationsSettingsInput!) {
      upsertNotificationSettings(settings: $settings) { success }
    }`,
    { settings },
  );

/** Returns true if only accounts that the user follows can message them. Declared as a mutation, but only reads. */
export const getPrivacySettings = () =>
  mapFailure(
    runGraphQLQuery(
      'mutation getPrivacySettings { getPrivacySettings { directMessagesFromAccountsYouFollow } }',
      (data) => readBool(readObject(data, 'getPrivacySettings'), 'directMessagesFromAccountsYouFollow'),
    ),
    failureOf('GetPrivacySettingsFailure'),
  );

export const updatePrivacySettings = (OnlyDMFromFollowed: boolean) =>
  runVoidMutation(
    'UpdatePrivacySettingsFailure',
    `mutation updatePrivacySettings($OnlyDMFromFollowed: Boolean!) {
      updatePrivacySettings(OnlyDMFromFollowed: $OnlyDMFromFollowed) { success }
    }`,
    { OnlyDMFromFollowed },
  );
