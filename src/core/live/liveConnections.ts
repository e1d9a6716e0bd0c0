import { backendUrl } from '../environment/backendUrl';
import { LiveConnection } from './LiveConnection';

const socketUrl = () => backendUrl().replace(/^http/, 'ws');

/** Chat events. The channel is the id of a chat, or the id of the user for events of all their chats. */
export class ChatEventsConnection extends LiveConnection {
  constructor() {
    super(`${socketUrl()}/connection/websocket`);
  }
}

/** The same notifications as in push messages, sent to the connection itself instead of a channel. */
export class NotifyEventsConnection extends LiveConnection {
  constructor() {
    super(`${socketUrl()}/notify/connection/websocket`);
  }
}
