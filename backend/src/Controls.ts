import { type Chat, circleOfChat } from './data/chats.ts';
import type { Circle } from './data/circles.ts';
import { type Person, personByName } from './data/people.ts';
import { execute } from './graphql/execute.ts';
import { type NextAnswer, Requests } from './graphql/Requests.ts';
import type { Services } from './services.ts';
import { type Lifetimes, shortLifetimes } from './sessions.ts';

interface AnalyticsEvent {
  insert_id: string;
  event_type: string;
  user_id?: string;
  event_properties?: Record<string, unknown>;
  user_properties?: Record<string, unknown>;
}

/** How a test tells its back end what to do, and asks what it saw. People go by their user name. */
export class Controls {
  readonly requests = new Requests();
  readonly analyticsEvents: AnalyticsEvent[] = [];
  readonly remoteConfig = { minAppVersion: '' };
  /** Slows every request body down. */
  uploadBytesPerSecond = Infinity;
  #services: Services;
  #skipTime: (milliseconds: number) => void;

  constructor(services: Services, skipTime: (milliseconds: number) => void) {
    this.#services = services;
    this.#skipTime = skipTime;
  }

  /** Decides how the next request of an operation is answered: "getFeed", or more exactly "chat.messagesConnection". */
  next = (operation: string, answer: NextAnswer) => this.requests.next(operation, answer);

  person(username: string): Person {
    const person = personByName(this.#services.data, username);
    if (!person) throw new Error(`This back end has nobody called ${username}`);
    return person;
  }

  circle(name: string): Circle {
    const circle = this.#services.data.circles.values().find((each) => each.name === name);
    if (!circle) throw new Error(`This back end has no circle called ${name}`);
    return circle;
  }

  /** The direct or group chat of just these people, or the one chat with this name, which can be its circle's. */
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

  /** Tokens for a person, as a sign-in gives them. */
  signIn = (username: string, lifetimes?: Lifetimes) =>
    this.#services.sessions.start(this.person(username).id, lifetimes);

  /** Lets a person do something elsewhere; neither plans nor the counted requests know of it. */
  async ask<Data = Record<string, unknown>>(
    username: string,
    query: string,
    variables: Record<string, unknown> = {},
  ): Promise<Data> {
    const headers = { authorization: `Bearer ${this.signIn(username).accessToken}` };
    const { data, errors } = await execute(this.#services, headers, { query, variables });
    if (errors?.[0]) throw new Error(errors[0].message);
    return data as Data;
  }

  /** Lets a person write in a chat; answers the message's id. */
  async say(username: string, chatId: string, content: string): Promise<string> {
    const { sendChatMessage } = await this.ask<{ sendChatMessage: { id: string } }>(
      username,
      `mutation ($chatId: ID!, $content: String!) {
        sendChatMessage(chatId: $chatId, message: { content: $content, type: TEXT }) { id }
      }`,
      { chatId, content },
    );
    return sendChatMessage.id;
  }

  /** The SMS code that was sent last to this number. */
  smsCode = (phoneNumber: string) =>
    this.#services.phoneSignIn.openCodes.find((sent) => sent.phoneNumber === phoneNumber)?.code;

  /** Gives all tokens from now on 20 seconds, and 60 for the refresh. */
  useShortTokens() {
    this.#services.sessions.lifetimes = shortLifetimes;
  }

  /** Revokes all tokens of a person and closes their live connections. */
  endSessions(username: string) {
    const { id } = this.person(username);
    this.#services.sessions.end(id);
    this.#services.live.dismiss(id);
  }

  /** Sets this back end's clock forward: tokens and codes expire by it. */
  skipTime(seconds: number) {
    this.#skipTime(seconds * 1000);
    this.#services.live.tick();
  }

  /** Sends a chat event on a chat's channel, or on a person's own one. */
  publish = (channel: string, event: unknown) => this.#services.live.publish(channel, event);

  /** Sends a notify event to a person. */
  notify = (username: string, event: unknown) => this.#services.live.notify(this.person(username).id, event);

  /** Tells a person's clients that they may no longer follow a channel. */
  unsubscribe = (username: string, channel: string) =>
    this.#services.live.unsubscribe(this.person(username).id, channel);

  /** How many connections follow a channel: a test waits for the app's before it publishes. */
  followers = (channel: string, kind?: 'chat' | 'notify') =>
    [...this.#services.live.followers(channel, kind)].length;

  /** How many live connections are open, of whatever kind. */
  get websockets() {
    return this.#services.live.count;
  }

  /** Sends a frame as it is to every live connection: a broken one, for example. */
  sendRawFrame = (frame: Uint8Array) => this.#services.live.sendRaw(frame);

  /** Breaks all live connections. With stayDown new ones are turned away until `restoreWebsockets`. */
  cutWebsockets({ stayDown = false } = {}) {
    this.#services.live.isUp = !stayDown;
    this.#services.live.cut();
  }

  restoreWebsockets() {
    this.#services.live.isUp = true;
  }
}
