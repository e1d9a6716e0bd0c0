import { plural } from './plural';
import type { EnglishInDeEsFrHiPtTl, Translation } from './translation';

export const tl: Partial<
  Translation<
    | EnglishInDeEsFrHiPtTl
    | 'notALink'
    | 'link'
    | 'video'
    | 'poll'
    | 'reasonSpam'
    | 'chatFeed'
    | 'unblock'
    | 'bio'
    | 'glitterbombLabel'
    | 'camera'
  >
> = {
  membersCount: (count) => `${count} ${plural.tl(count, 'miyembro', 'na miyembro')}`,
  permissionTurnedOff: (permission) => `Naka-off ang ${permission}`,
};
