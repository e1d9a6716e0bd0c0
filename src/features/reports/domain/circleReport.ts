import type { Id } from '../../../core/paging';
import type { Person } from '../../../core/session/person';

/** What members can report to those who run their circle. */
export const reviewedTypes = ['POST', 'COMMENT', 'MESSAGE'] as const;

/** A report as those see it who decide on it. */
export interface CircleReport {
  readonly id: Id;
  readonly circleId: Id;
  readonly entityType: (typeof reviewedTypes)[number];
  readonly entityId: Id;
  readonly contentAuthor: Person;
  readonly reporter: Person;
  /** Who decided on it, and when; undefined as long as nobody has. */
  readonly resolved?: { readonly moderator: Person; readonly at: string };
}

export const circleReportFilters = ['ALL', 'UNRESOLVED', 'RESOLVED'] as const;
export type CircleReportsFilterBy = (typeof circleReportFilters)[number];
