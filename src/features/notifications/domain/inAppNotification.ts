import { readBool, readObject, readText, type JsonObject } from '../../../core/json';
import { parseNotificationType, type NotificationType } from '../../../core/live/PushPayload';
import type { Id } from '../../../core/paging';

/** A user, circle or post in a notification. Its name may be outdated. */
interface NotificationParty {
  readonly id: Id;
  readonly name: string;
  readonly avatar: string;
}

/** An entry in the list of notifications. */
export interface InAppNotification {
  readonly id: Id;
  readonly type: NotificationType;
  /** The user who caused it. */
  readonly from: NotificationParty;
  /** What it is about, such as a post. `subSource` is a part of that, such as a comment. */
  readonly source: NotificationParty;
  readonly subSource: NotificationParty;
  /** True if the user already follows back, or has joined the circle. */
  readonly isAnswered: boolean;
}

const party = 'id type name avatar';

export const notificationFields = `id fromInfo { ${party} relation } receiverInfo { ${party} }
  sourceInfo { ${party} } subSourceInfo { ${party} } action readAt imageURL createdAt`;

export const parseNotification = (json: JsonObject): InAppNotification => ({
  id: readText(json, 'id'),
  type: parseNotificationType(json),
  from: parseParty(readObject(json, 'fromInfo')),
  source: parseParty(readObject(json, 'sourceInfo')),
  subSource: parseParty(readObject(json, 'subSourceInfo')),
  isAnswered: readBool(readObject(json, 'fromInfo'), 'relation'),
});

const parseParty = (json: JsonObject): NotificationParty => ({
  id: readText(json, 'id'),
  name: readText(json, 'name'),
  avatar: readText(json, 'avatar'),
});
