import { newRequestId } from '../../../core/graphql/newRequestId';
import type { Id } from '../../../core/paging';
import { DraftTexts } from '../../../core/session/DraftTexts';
import { locate } from '../../../dependency_injection/locator';
import type { Report } from './report';

const emptyReport: Report = { reason: '', description: '', requestId: '' };

/** The unsent report on one item. It survives an app restart. */
export class ReportDraft {
  readonly #texts = locate(DraftTexts);
  readonly #entityId: Id;
  /** What this page shows. An earlier page may still be sending an older version. */
  #value: Report;

  constructor(entityId: Id) {
    this.#entityId = entityId;
    this.#value = {
      reason: this.#texts.get(this.#draftKeyOf('reason')),
      description: this.#texts.get(this.#draftKeyOf('description')),
      requestId: this.#texts.get(this.#draftKeyOf('requestId')),
    };
  }

  get value(): Report {
    return this.#value;
  }

  change(changes: Partial<Pick<Report, 'reason' | 'description'>>) {
    // With the old request id, the back end would take the changed report for a retry and ignore it.
    this.#save({ ...this.#value, ...changes, requestId: newRequestId() });
  }

  /** Call this once the report is sent. Keeps a newer draft that was written on another page. */
  clear() {
    if (this.#texts.get(this.#draftKeyOf('requestId')) === this.#value.requestId) this.#save(emptyReport);
    this.#value = emptyReport;
  }

  #save(value: Report) {
    this.#value = value;
    for (const [name, text] of Object.entries(value)) this.#texts.save(this.#draftKeyOf(name), text);
  }

  #draftKeyOf = (name: string) => `${name} of a report on ${this.#entityId}`;
}
