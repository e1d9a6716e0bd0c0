import type { Id } from '../../../core/paging';

export type ReportEntityType = 'CIRCLE' | 'CHAT' | 'POST' | 'COMMENT' | 'USER' | 'SLICE' | 'MESSAGE' | 'ALL';

/** The item to report. */
export interface ReportTarget {
  readonly entityType: ReportEntityType;
  /** "" for a problem with the app, which is of the type ALL. */
  readonly entityId: Id;
  /** The item's circle, whose moderators get the report. Without one, it goes to the operators of Ombrel. */
  readonly circleId?: Id;
  /** The author of the item. */
  readonly contentAuthorId?: Id;
}

/** `value` is sent, `label` is shown. */
export interface ReportReason {
  readonly value: string;
  readonly label: string;
}

/** What the user says about the item. */
export interface Report {
  readonly reason: string;
  readonly description: string;
  /** The same for each retry, so that the back end counts the report once. */
  readonly requestId: Id;
}
