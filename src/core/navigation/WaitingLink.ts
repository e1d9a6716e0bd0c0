import { logError } from '../logging/logger';
import { tabStorage } from '../storage/deviceStorage';
import type { DeepLink } from './parseShareLink';

interface Followed {
  readonly link: DeepLink;
  readonly at: number;
}

const place = 'link that waits';
/** Whoever signs in later than that has something else in mind. */
const longestWait = 24 * 60 * 60_000;
/** A session that ends so soon after its link was opened had been over before. */
const justNow = 60_000;

/** The last link that somebody followed, until its page can open. It outlives a reload on the way in. */
export class WaitingLink {
  static readonly outlivesSession = true;
  #waiting = readStored();
  #taken: Followed | undefined;

  get link(): DeepLink | undefined {
    return isWithin(longestWait, this.#waiting) ? this.#waiting.link : undefined;
  }

  put(link: DeepLink) {
    this.#wait({ link, at: Date.now() });
  }

  /** For whoever opens its page. */
  take(): DeepLink | undefined {
    const { link } = this;
    this.#taken = link && { link, at: Date.now() };
    this.#wait(undefined);
    return link;
  }

  /** The session has ended. Where it was over already, the person has seen nothing of what the link leads to. */
  sessionEnded() {
    if (isWithin(justNow, this.#taken)) this.#wait(this.#taken);
    this.#taken = undefined;
  }

  /** The next person didn't come for it. */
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
