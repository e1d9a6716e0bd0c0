import { logError } from '../logging/logger';
import { tabStorage } from '../storage/deviceStorage';
import type { DeepLink } from './parseShareLink';

interface TimedLink {
  readonly link: DeepLink;
  readonly at: number;
}

const storageKey = 'link that waits';
/** A link expires after a day: the user no longer expects its page. */
const maxAge = 24 * 60 * 60_000;
/**
 * If the session ends this soon after a link was opened, the session had already expired. The link then opens again
 * after the next sign-in.
 */
const reopenPeriod = 60_000;

/** Keeps the last link that the user followed until its page can open. Survives a reload during sign-in. */
export class PendingLink {
  static readonly outlivesSession = true;
  #pending = readStored();
  #lastOpened: TimedLink | undefined;

  get link(): DeepLink | undefined {
    return isYoungerThan(maxAge, this.#pending) ? this.#pending.link : undefined;
  }

  put(link: DeepLink) {
    this.#store({ link, at: Date.now() });
  }

  /** Returns and removes the link. */
  take(): DeepLink | undefined {
    const { link } = this;
    this.#lastOpened = link && { link, at: Date.now() };
    this.#store(undefined);
    return link;
  }

  /** Puts back a link that was opened just before the session ended: the user hasn't seen the content of its page. */
  onSessionEnded() {
    if (isYoungerThan(reopenPeriod, this.#lastOpened)) this.#store(this.#lastOpened);
    this.#lastOpened = undefined;
  }

  /** Deletes the link, so that it doesn't open for the next user. */
  forget() {
    this.#lastOpened = undefined;
    this.#store(undefined);
  }

  #store(pending: TimedLink | undefined) {
    this.#pending = pending;
    try {
      if (pending) tabStorage.setItem(storageKey, JSON.stringify(pending));
      else tabStorage.removeItem(storageKey);
    } catch (error) {
      logError(error, 'storing a link');
    }
  }
}

const isYoungerThan = (age: number, timed?: TimedLink): timed is TimedLink =>
  timed !== undefined && Date.now() - timed.at < age;

function readStored(): TimedLink | undefined {
  try {
    return (JSON.parse(tabStorage.getItem(storageKey) ?? 'null') as TimedLink | null) ?? undefined;
  } catch (error) {
    logError(error, 'reading a link');
    return undefined;
  }
}
