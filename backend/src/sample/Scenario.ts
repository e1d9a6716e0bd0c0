import type { Site } from '../services.ts';

/** A state to start from. */
export type Scenario = (site: Site) => void;
