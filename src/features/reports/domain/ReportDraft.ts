import { newRequestId } from '../../../core/graphql/newRequestId';
import type { Id } from '../../../core/paging';
import { KeptTexts } from '../../../core/session/KeptTexts';
import { locate } from '../../../dependency_injection/locator';
import type { Report } from './report';

const nothing: Report = { reason: '', description: '', requestId: '' };

/** What somebody has begun to say about one thing. It outlives the page and the app until it is sent. */
export class ReportDraft {
  readonly #texts = locate(KeptTexts);
  readonly #entityId: Id;
  /** As its page shows it, whatever an earlier page still sends. */
  #value: Report;

  constructor(entityId: Id) {
    this.#entityId = entityId;
    this.#value = {
      reason: this.#texts.at(this.#place('reason')),
      description: this.#texts.at(this.#place('description')),
      requestId: this.#texts.at(this.#place('requestId')),
    };
  }

  get value(): Report {
    return this.#value;
  }

  change(changes: Partial<Pick<Report, 'reason' | 'description'>>) {
    // Anything else to say is another report.
    this.#keep({ ...this.#value, ...changes, requestId: newRequestId() });
  }

  /** It is sent. What somebody has come back to say since then isn't. */
  clear() {
    if (this.#texts.at(this.#place('requestId')) === this.#value.requestId) this.#keep(nothing);
    this.#value = nothing;
  }

  #keep(value: Report) {
    this.#value = value;
    for (const [name, text] of Object.entries(value)) this.#texts.keep(this.#place(name), text);
  }

  #place = (name: string) => `${name} of a report on ${this.#entityId}`;
}
