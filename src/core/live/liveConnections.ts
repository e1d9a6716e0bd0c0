import { backendUrl } from '../environment/backendUrl';
import { LiveConnection } from './LiveConnection';

const sockets = () => backendUrl().replace(/^http/, 'ws');

/** News of chats: of a chat under its id, of all chats of the signed-in user under the user's id. */
export class ChatEventsConnection extends LiveConnection {
  constructor() {
    super(`${sockets()}/connection/websocket`);
  }
}

/** News that also come as push messages; they are sent to the connection itself. */
export class NotifyEventsConnection extends LiveConnection {
  constructor() {
    super(`${sockets()}/notify/connection/websocket`);
  }
}
