import { openSheet } from '../../../../core/overlays/overlays';
import type { ContentCounters } from '../../domain/contentStats';
import { VibeCheckSheet } from './VibeCheckSheet';

/** Tells what somebody's vibe is made of. */
export const openVibeCheck = (counters: ContentCounters) =>
  openSheet<void>(() => <VibeCheckSheet counters={counters} />);
