import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { readInt, readObject } from '../../../core/json';
import { mapFailure } from '../../../core/result';

const unreadCountDocument = 'query notificationGetUnreadCount { notificationGetUnreadCount { count } }';

export const getUnreadNotificationsCount = () =>
  mapFailure(
    runGraphQLQuery(unreadCountDocument, (data) =>
      readInt(readObject(data, 'notificationGetUnreadCount'), 'count'),
    ),
    failureOf('GetUnreadNotificationsCountFailure'),
  );
