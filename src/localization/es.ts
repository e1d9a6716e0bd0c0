import type { EnglishInDeEsFrHiPtTl, Translation } from './translation';

export const es: Partial<
  Translation<
    | EnglishInDeEsFrHiPtTl
    | 'continueLabel'
    | 'link'
    | 'video'
    | 'reasonSpam'
    | 'inviteUsers'
    | 'modLabel'
    | 'bio'
    | 'glitterbombLabel'
    | 'camera'
  >
> = {
  votesCount: (votes) => `${votes} votos`,
  yearsAgo: (count) => `${count} años atrás`,
};
