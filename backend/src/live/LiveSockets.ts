import { randomUUID } from 'node:crypto';
import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { type WebSocket, WebSocketServer } from 'ws';
import type { Sessions } from '../sessions.ts';
import { type Command, decodeCommands, encodeReply, type Reply } from './protocol.ts';

/** The two kinds of connections by path. */
const kinds = { '/connection/websocket': 'chat', '/notify/connection/websocket': 'notify' } as const;

interface Connection {
  socket: WebSocket;
  kind: 'chat' | 'notify';
  /** "" until the client has sent a valid token. */
  personId: string;
  expiresAt: number;
  channels: Set<string>;
}

const pingSeconds = 5;
const closeReasons = {
  shutdown: [3001, 'shutdown'],
  expired: [3005, 'connection expired'],
  invalidToken: [3500, 'invalid token'],
  badRequest: [3501, 'bad request'],
} as const;

interface Dependencies {
  sessions: Sessions;
  getTime: () => number;
  /** Whether this person may subscribe to this channel. */
  maySubscribe: (personId: string, channel: string) => boolean;
}

/** Sends live events to the app over WebSockets. `docs/live-events.md` describes them. */
export class LiveSockets {
  /** If false, new connections are refused. */
  isUp = true;
  #dependencies: Dependencies;
  #server = new WebSocketServer({ noServer: true, handleProtocols: () => 'centrifuge-protobuf' });
  #connections = new Set<Connection>();
  #seconds = 0;
  #timer = setInterval(() => this.tick(), 1000);

  constructor(dependencies: Dependencies) {
    this.#dependencies = dependencies;
  }

  upgrade(request: IncomingMessage, socket: Duplex, head: Buffer) {
    // Without a listener, a client that disconnects before the response would crash the back end.
    socket.on('error', () => {});
    const kind = kinds[(request.url ?? '').split('?')[0] as keyof typeof kinds];
    if (kind && this.isUp) this.#server.handleUpgrade(request, socket, head, (ws) => this.#accept(ws, kind));
    else
      socket.end(
        `HTTP/1.1 ${kind ? '503 Service Unavailable' : '404 Not Found'}\r\nConnection: close\r\n\r\n`,
      );
  }

  get connectionCount() {
    return this.#connections.size;
  }

  /** Sends a chat event to all subscribers of a channel, which is the id of a chat or a person. */
  publish(channel: string, event: unknown) {
    this.#push('chat', channel, event);
  }

  notify(personId: string, event: unknown) {
    this.#push('notify', personId, event);
  }

  subscribersOf = (channel: string, kind: Connection['kind'] = 'chat') =>
    this.#connections
      .values()
      .filter((connection) => connection.kind === kind && connection.channels.has(channel));

  /** Unsubscribes everybody who has lost access to this channel. */
  unsubscribeUnauthorized(channel: string) {
    for (const { personId } of this.subscribersOf(channel))
      if (!this.#dependencies.maySubscribe(personId, channel)) this.unsubscribe(personId, channel);
  }

  /** Unsubscribes one person from a channel. */
  unsubscribe(personId: string, channel: string) {
    for (const connection of this.subscribersOf(channel))
      if (connection.personId === personId) {
        connection.channels.delete(channel);
        this.#send(connection, {
          push: { channel, unsubscribe: { code: 2000, reason: 'server unsubscribe' } },
        });
      }
  }

  /** Closes the connections of a person whose tokens were revoked. */
  closeConnectionsOf(personId: string) {
    for (const connection of this.#connections)
      if (connection.personId === personId) connection.socket.close(...closeReasons.invalidToken);
  }

  /** Drops every connection without a closing frame, like a network failure. */
  dropConnections() {
    for (const { socket } of this.#connections) socket.terminate();
  }

  sendRawFrame(frame: Uint8Array) {
    for (const { socket } of this.#connections) socket.send(frame);
  }

  /** Runs every second. Closes connections whose token has expired, and pings the others every five seconds. */
  tick() {
    const isPing = ++this.#seconds % pingSeconds === 0;
    for (const connection of this.#connections)
      if (connection.expiresAt <= this.#dependencies.getTime())
        connection.socket.close(...closeReasons.expired);
      else if (isPing) this.#send(connection, {});
  }

  async close() {
    clearInterval(this.#timer);
    this.isUp = false;
    const closed = [...this.#connections].map(
      ({ socket }) => new Promise((resolve) => socket.once('close', resolve)),
    );
    for (const { socket } of this.#connections) socket.close(...closeReasons.shutdown);
    await Promise.race([Promise.all(closed), new Promise((resolve) => setTimeout(resolve, 100))]);
    this.dropConnections();
  }

  #accept(socket: WebSocket, kind: Connection['kind']) {
    const connection = { socket, kind, personId: '', expiresAt: Infinity, channels: new Set<string>() };
    this.#connections.add(connection);
    socket.on('close', () => this.#connections.delete(connection));
    socket.on('error', () => socket.terminate());
    socket.on('message', (frame: Buffer) => {
      try {
        for (const command of decodeCommands(frame)) this.#handleCommand(connection, command);
      } catch {
        socket.close(...closeReasons.badRequest);
      }
    });
  }

  #handleCommand(connection: Connection, { id, connect, subscribe, unsubscribe }: Command) {
    // A command without an id is the response to a ping.
    if (!id) return;
    if (connect) this.#connect(connection, id, connect.token ?? '');
    else if (!connection.personId) connection.socket.close(...closeReasons.badRequest);
    else if (subscribe) {
      const { channel = '' } = subscribe;
      if (connection.kind === 'chat' && this.#dependencies.maySubscribe(connection.personId, channel)) {
        connection.channels.add(channel);
        this.#send(connection, { id, subscribe: {} });
      } else this.#send(connection, { id, error: { code: 103, message: 'permission denied' } });
    } else if (unsubscribe) {
      connection.channels.delete(unsubscribe.channel ?? '');
      this.#send(connection, { id, unsubscribe: {} });
    }
  }

  #connect(connection: Connection, id: number, token: string) {
    const session = this.#dependencies.sessions.read(token);
    if (!session) return connection.socket.close(...closeReasons.invalidToken);
    if (session.hasExpired)
      return this.#send(connection, { id, error: { code: 109, message: 'token expired' } });
    connection.personId = session.personId;
    connection.expiresAt = session.expiresAt;
    if (connection.kind === 'notify') connection.channels.add(session.personId);
    const subscriptions = Object.fromEntries([...connection.channels].map((channel) => [channel, {}]));
    this.#send(connection, {
      id,
      connect: { client: randomUUID(), version: 'local', subs: subscriptions, ping: pingSeconds, pong: true },
    });
  }

  #push(kind: Connection['kind'], channel: string, event: unknown) {
    const frame = encodeReply({ push: { channel, pub: { data: Buffer.from(JSON.stringify(event)) } } });
    for (const { socket } of this.subscribersOf(channel, kind)) socket.send(frame);
  }

  #send = ({ socket }: Connection, reply: Reply) => socket.send(encodeReply(reply));
}
