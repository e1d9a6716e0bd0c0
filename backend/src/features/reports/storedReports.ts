import { randomUUID } from 'node:crypto';
import { type Circle, rightsIn } from '../../data/circles.ts';
import type { Data } from '../../data/data.ts';
import { declareState } from '../../data/declareState.ts';

export interface Report {
  id: string;
  /** The circle whose moderators handle the report; "" for a report to the operators. */
  circleId: string;
  reporterId: string;
  entityId: string;
  entity: string;
  reason: string;
  description: string;
  createdAt: string;
  /** Which moderator has resolved the report, and when. */
  resolution?: { moderatorId: string; at: string };
}

/** Oldest first. */
export const reportsOf = declareState((): Report[] => []);

/** Counts a circle's unresolved reports; 0 if the viewer may not handle them. */
export const countReports = (data: Data, circle: Circle, viewerId: string) =>
  rightsIn(circle, viewerId).canManageReports
    ? reportsOf(data).filter(({ circleId, resolution }) => circleId === circle.id && !resolution).length
    : 0;

export const addReport = (data: Data, fields: Omit<Report, 'id' | 'createdAt'> & Partial<Report>) =>
  void reportsOf(data).push({ id: randomUUID(), createdAt: data.now(), ...fields });
