import { logError } from '../logging/logger';
import { tabStorage } from '../storage/deviceStorage';
import type { DeepLink } from './parseShareLink';

interface FollowedLink {
  readonly link: DeepLink;
  readonly at: number;
}

const storageKey = 'link that waits';
/** A link expires after a day: the user no longer expects its page. */
const longestWait = 24 * 60 * 60_000;
/**
 * If the session ends this soon after a link was opened, the session had already expired. The link then opens again
 * after the next sign-in.
 */
const justNow = 60_000;

/** Keeps the last link that the user followed until its page can open. Survives a reload during sign-in. */
export class PendingLink {
  static readonly outlivesSession = true;
  #waiting = readStored();
  #taken: FollowedLink | undefined;

  get link(): DeepLink | undefined {
    return isWithin(longestWait, this.#waiting) ? this.#waiting.link : undefined;
  }

  put(link: DeepLink) {
    this.#wait({ link, at: Date.now() });
  }

  /** Returns and removes the link. */
  take(): DeepLink | undefined {
    const { link } = this;
    this.#taken = link && { link, at: Date.now() };
    this.#wait(undefined);
    return link;
  }

  /** Puts back a link that was opened just before the session ended: the user hasn't seen the content of its page. */
  sessionEnded() {
    if (isWithin(justNow, this.#taken)) this.#wait(this.#taken);
    this.#taken = undefined;
  }

  /** Deletes the link, so that it doesn't open for the next user. */
  forget() {
    this.#taken = undefined;
    this.#wait(undefined);
  }

  #wait(waiting: FollowedLink | undefined) {
    this.#waiting = waiting;
    try {
      if (waiting) tabStorage.setItem(storageKey, JSON.stringify(waiting));
      else tabStorage.removeItem(storageKey);
    } catch (error) {
      logError(error, 'keeping a link');
    }
  }
}

const isWithin = (time: number, followed?: FollowedLink): followed is FollowedLink =>
  followed !== undefined && Date.now() - followed.at < time;

function readStored(): FollowedLink | undefined {
  try {
    return (JSON.parse(tabStorage.getItem(storageKey) ?? 'null') as FollowedLink | null) ?? undefined;
  } catch (error) {
    logError(error, 'reading a link');
    return undefined;
  }
}
