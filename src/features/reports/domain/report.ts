import type { Id } from '../../../core/paging';

export type ReportEntityType = 'CIRCLE' | 'CHAT' | 'POST' | 'COMMENT' | 'USER' | 'SLICE' | 'MESSAGE' | 'ALL';

/** What somebody wants to report. */
export interface Reported {
  readonly entityType: ReportEntityType;
  /** "" for a problem with the app, which is of the type ALL. */
  readonly entityId: Id;
  /** The circle in which it stands: its moderators get the report. Without one it goes to those who run Ombrel. */
  readonly circleId?: Id;
  /** Who wrote it. */
  readonly contentAuthorId?: Id;
}

/** `value` is sent, `label` is shown. */
export interface ReportReason {
  readonly value: string;
  readonly label: string;
}

/** What is said about it. */
export interface Report {
  readonly reason: string;
  readonly description: string;
  /** The same in every try, so that it counts once. */
  readonly requestId: Id;
}
