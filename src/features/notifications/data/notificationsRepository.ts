import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { runVoidMutation } from '../../../core/graphql/runVoidMutation';
import { readInt, readObject } from '../../../core/json';
import { connectionFields, parseConnection, type CursorInput } from '../../../core/paging';
import { mapFailure } from '../../../core/result';
import { hasListedType, notificationFields, parseNotification } from '../domain/inAppNotification';

export const getNotifications = (cursor: CursorInput) =>
  mapFailure(
    runGraphQLQuery(
      `query notificationGet($cursor: CursorInput!) {
        notificationGet(cursor: $cursor) { ${connectionFields(notificationFields)} }
      }`,
      (data) => {
        const { items, pageInfo } = parseConnection(readObject(data, 'notificationGet'), parseNotification);
        return { items: items.filter(hasListedType), pageInfo };
      },
      { cursor },
    ),
    failureOf('GetNotificationsFailure'),
  );

export const getUnreadNotificationsCount = () =>
  mapFailure(
    runGraphQLQuery('query notificationGetUnreadCount { notificationGetUnreadCount { count } }', (data) =>
      readInt(readObject(data, 'notificationGetUnreadCount'), 'count'),
    ),
    failureOf('GetUnreadNotificationsCountFailure'),
  );

export const markAllNotificationsAsRead = () =>
  runVoidMutation(
    'MarkNotificationsAsReadFailure',
    'mutation markAllNotificationsAsRead { markAllNotificationsAsRead { success } }',
  );
