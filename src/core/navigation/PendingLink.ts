import { logError } from '../logging/logger';
import { tabStorage } from '../storage/deviceStorage';
import type { DeepLink } from './parseShareLink';

interface Followed {
  readonly link: DeepLink;
  readonly at: number;
}

const place = 'link that waits';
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
  #taken: Followed | undefined;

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

  #wait(waiting: Followed | undefined) {
    this.#waiting = waiting;
    try {
      if (waiting) tabStorage.setItem(place, JSON.stringify(waiting));
      else tabStorage.removeItem(place);
    } catch (error) {
      logError(error, 'keeping a link');
    }
  }
}

const isWithin = (time: number, followed?: Followed): followed is Followed =>
  followed !== undefined && Date.now() - followed.at < time;

function readStored(): Followed | undefined {
  try {
    return (JSON.parse(tabStorage.getItem(place) ?? 'null') as Followed | null) ?? undefined;
  } catch (error) {
    logError(error, 'reading a link');
    return undefined;
  }
}
