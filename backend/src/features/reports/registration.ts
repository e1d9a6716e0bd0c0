/*
 * Combines the resolvers for making reports and for resolving them into one feature.
 */
import type { Feature } from '../Feature.ts';
import { reports } from './reports.ts';
import { resolvingReports } from './resolvingReports.ts';

export const reportsFeature: Feature = {
  resolvers: {
    reports,
    resolvingReports,
  },
};
