import { logTap } from '../../../core/analytics/events';

export const logFollowTap = (shouldFollow: boolean) => logTap('profile_follow_button', String(shouldFollow));

export const logBlockTap = (shouldBlock: boolean) => logTap('profile_block_button', String(shouldBlock));
