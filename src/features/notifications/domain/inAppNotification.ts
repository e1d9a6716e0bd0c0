import { readBool, readObject, readText, type JsonObject } from '../../../core/json';
import { parseNotificationType, type NotificationType } from '../../../core/live/PushPayload';
import type { Id } from '../../../core/paging';

/** Somebody or something that a notification names, as it was then. */
interface NotificationParty {
  readonly id: Id;
  readonly name: string;
  readonly avatar: string;
}

/** One row of the list of what others did. */
export interface InAppNotification {
  readonly id: Id;
  readonly type: NotificationType;
  /** Who did it. */
  readonly from: NotificationParty;
  /** What it is about, and what belongs to that. */
  readonly source: NotificationParty;
  readonly subSource: NotificationParty;
  /** What the row offers is done already: one follows them back, or has joined the circle. */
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
