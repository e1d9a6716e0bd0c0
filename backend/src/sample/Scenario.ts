import type { Site } from '../services.ts';

/** Fills a back end with sample data. */
export type Scenario = (site: Site) => void;
