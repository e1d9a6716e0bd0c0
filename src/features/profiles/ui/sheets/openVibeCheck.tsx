import { openSheet } from '../../../../core/overlays/overlays';
import type { ContentCounters } from '../../domain/contentStats';
import { VibeCheckSheet } from './VibeCheckSheet';

/** Shows how much of a user's vibe comes from posts and from comments. */
export const openVibeCheck = (counters: ContentCounters) =>
  openSheet<void>(() => <VibeCheckSheet counters={counters} />);
