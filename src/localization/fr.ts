import { plural } from './plural';
import type { EnglishInDeEsFrHiPtTl, Translation } from './translation';

export const fr: Partial<
  Translation<
    | EnglishInDeEsFrHiPtTl
    | 'votesCount'
    | 'photo'
    | 'reasonSpam'
    | 'inviteUsers'
    | 'modLabel'
    | 'bio'
    | 'microphone'
    | 'notificationGlitterbombed'
  >
> = {
  membersCount: (count) => `${count} ${plural.fr(count, 'membre', 'membres')}`,
};
