import type { Feature } from '../Feature.ts';
import { reports } from './reports.ts';
import { resolving } from './resolving.ts';

export const reportsFeature: Feature = {
  resolvers: {
    reports,
    resolving,
  },
};
