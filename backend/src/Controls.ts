import { type Chat, circleOfChat } from './data/chats.ts';
import type { Circle } from './data/circles.ts';
import { type Person, findPersonByUsername } from './data/people.ts';
import { execute } from './graphql/execute.ts';
import { type PlannedResponse, Requests } from './graphql/Requests.ts';
import type { Services } from './services.ts';
import { type Lifetimes, shortLifetimes } from './sessions.ts';

interface AnalyticsEvent {
  insert_id: string;
  event_type: string;
  user_id?: string;
  event_properties?: Record<string, unknown>;
  user_properties?: Record<string, unknown>;
}

/** Lets a test control its back end and inspect what it has received. People are identified by user name. */
export class Controls {
  readonly requests = new Requests();
  readonly analyticsEvents: AnalyticsEvent[] = [];
  readonly remoteConfig = { minAppVersion: '' };
  /** Limits how fast request bodies are read. */
  uploadBytesPerSecond = Infinity;
  #services: Services;
  #skipTime: (milliseconds: number) => void;

  constructor(services: Services, skipTime: (milliseconds: number) => void) {
    this.#services = services;
    this.#skipTime = skipTime;
  }

  /** Plans the response to the next request of an operation, such as "getFeed" or "chat.messagesConnection". */
  planResponse = (operation: string, response: PlannedResponse) =>
    this.requests.planResponse(operation, response);

  person(username: string): Person {
    const person = findPersonByUsername(this.#services.data, username);
    if (!person) throw new Error(`This back end has no person called ${username}`);
    return person;
  }

  circle(name: string): Circle {
    const circle = this.#services.data.circles.values().find((each) => each.name === name);
    if (!circle) throw new Error(`This back end has no circle called ${name}`);
    return circle;
  }

  /** Finds a direct or group chat by all of its participants, or any chat by its own name or its circle's. */
  chat(...names: string[]): Chat {
    const { data } = this.#services;
    const isWanted = (chat: Chat) =>
      names.length === 1
        ? (circleOfChat(data, chat)?.name ?? chat.name) === names[0]
        : chat.type !== 'CIRCLE' &&
          chat.participants.size === names.length &&
          names.every((name) => chat.participants.has(this.person(name).id));
    const chat = data.chats.values().find(isWanted);
    if (!chat) throw new Error(`This back end has no chat of ${names.join(' and ')}`);
    return chat;
  }

  /** Returns tokens for a person, like a sign-in. */
  signIn = (username: string, lifetimes?: Lifetimes) =>
    this.#services.sessions.start(this.person(username).id, lifetimes);

  /** Runs an operation as this person. Planned responses don't apply to it, and `requests` doesn't record it. */
  async runAs<Data = Record<string, unknown>>(
    username: string,
    query: string,
    variables: Record<string, unknown> = {},
  ): Promise<Data> {
    const headers = { authorization: `Bearer ${this.signIn(username).accessToken}` };
    const { data, errors } = await execute(this.#services, headers, { query, variables });
    if (errors?.[0]) throw new Error(errors[0].message);
    return data as Data;
  }

  /** Sends a chat message as this person and returns its id. */
  async sendMessage(username: string, chatId: string, content: string): Promise<string> {
    const { sendChatMessage } = await this.runAs<{ sendChatMessage: { id: string } }>(
      username,
      `mutation ($chatId: ID!, $content: String!) {
        sendChatMessage(chatId: $chatId, message: { content: $content, type: TEXT }) { id }
      }`,
      { chatId, content },
    );
    return sendChatMessage.id;
  }

  /** Returns the SMS code that was last sent to this number; undefined if it was used or has expired. */
  smsCode = (phoneNumber: string) =>
    this.#services.phoneSignIn.unusedCodes.find((sent) => sent.phoneNumber === phoneNumber)?.code;

  /** From now on, new access tokens expire after 20 seconds and refresh tokens after 60. */
  shortenTokens() {
    this.#services.sessions.lifetimes = shortLifetimes;
  }

  /** Revokes all tokens of a person and closes their live connections. */
  endSessions(username: string) {
    const { id } = this.person(username);
    this.#services.sessions.end(id);
    this.#services.live.closeConnectionsOf(id);
  }

  /** Moves this back end's clock forward, for example to let tokens and codes expire. */
  skipTime(seconds: number) {
    this.#skipTime(seconds * 1000);
    this.#services.live.tick();
  }

  /** Publishes a chat event to a channel, which is the id of a chat or a person. */
  publish = (channel: string, event: unknown) => this.#services.live.publish(channel, event);

  notify = (username: string, event: unknown) => this.#services.live.notify(this.person(username).id, event);

  unsubscribe = (username: string, channel: string) =>
    this.#services.live.unsubscribe(this.person(username).id, channel);

  /** Counts the subscribers of a channel. Tests wait for the app to subscribe before they publish. */
  countSubscribers = (channel: string, kind?: 'chat' | 'notify') =>
    [...this.#services.live.subscribersOf(channel, kind)].length;

  /** The number of open live connections of both kinds. */
  get websocketCount() {
    return this.#services.live.connectionCount;
  }

  /** Sends raw bytes to every live connection, for example a malformed frame. */
  sendRawFrame = (frame: Uint8Array) => this.#services.live.sendRawFrame(frame);

  /** Drops all live connections. With `stayDown`, new ones are refused until `restoreWebsockets`. */
  cutWebsockets({ stayDown = false } = {}) {
    this.#services.live.isUp = !stayDown;
    this.#services.live.dropConnections();
  }

  restoreWebsockets() {
    this.#services.live.isUp = true;
  }
}
