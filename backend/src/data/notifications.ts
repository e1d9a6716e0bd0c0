export interface Notification {
  id: string;
  receiverId: string;
  fromId: string;
  action: string;
  source: NotificationParty;
  subSource: NotificationParty;
  readAt: string | null;
  createdAt: string;
}

/** Something that a notification is about, named and pictured as it was then. */
export interface NotificationParty {
  id: string;
  type: number;
  name: string;
  avatar: string;
}

export const partyType = { nothing: 0, user: 1, circle: 2, post: 3, comment: 4, chat: 5, message: 6 };
export const noParty: NotificationParty = { id: '', type: partyType.nothing, name: '', avatar: '' };
