import type { Id } from '../../../core/paging';
import type { Person } from '../../../core/session/person';

/** What members can report to their circle's moderators. */
export const reviewedTypes = ['POST', 'COMMENT', 'MESSAGE'] as const;

/** A report, as shown to a circle's moderators. */
export interface CircleReport {
  readonly id: Id;
  readonly circleId: Id;
  readonly entityType: (typeof reviewedTypes)[number];
  readonly entityId: Id;
  readonly contentAuthor: Person;
  readonly reporter: Person;
  /** The moderator who resolved it, and when. Undefined for an open report. */
  readonly resolved?: { readonly moderator: Person; readonly at: string };
}

export const circleReportFilters = ['ALL', 'UNRESOLVED', 'RESOLVED'] as const;
export type CircleReportsFilterBy = (typeof circleReportFilters)[number];
