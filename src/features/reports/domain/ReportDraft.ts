import { newRequestId } from '../../../core/graphql/newRequestId';
import type { Id } from '../../../core/paging';
import { KeptTexts } from '../../../core/session/KeptTexts';
import { locate } from '../../../dependency_injection/locator';
import type { Report } from './report';

/** What somebody has begun to say about one thing. It outlives the page and the app until it is sent. */
export class ReportDraft {
  readonly #texts = locate(KeptTexts);
  readonly #entityId: Id;

  constructor(entityId: Id) {
    this.#entityId = entityId;
  }

  get value(): Report {
    return {
      reason: this.#texts.at(this.#place('reason')),
      description: this.#texts.at(this.#place('description')),
      requestId: this.#texts.at(this.#place('id')),
    };
  }

  change(changes: Partial<Pick<Report, 'reason' | 'description'>>) {
    // Anything else to say is another report.
    for (const [name, text] of Object.entries({ ...changes, id: newRequestId() }))
      this.#texts.keep(this.#place(name), text);
  }

  clear() {
    for (const name of ['reason', 'description', 'id']) this.#texts.keep(this.#place(name), '');
  }

  #place = (name: string) => `${name} of a report on ${this.#entityId}`;
}
