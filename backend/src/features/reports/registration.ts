import type { Feature } from '../Feature.ts';
import { reports } from './reports.ts';

export const reportsFeature: Feature = {
  answers: {
    reports,
  },
};
