/*
 * Turns an age in minutes or days into an ISO timestamp counted back from `data.now()`.
 */
import type { Data } from '../data/data.ts';

export const minutesAgo = (data: Data, minutes: number) =>
  new Date(Date.parse(data.now()) - minutes * 60_000).toISOString();
export const daysAgo = (data: Data, days: number) => minutesAgo(data, days * 24 * 60);
