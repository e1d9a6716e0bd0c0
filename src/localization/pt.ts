import type { EnglishInDeEsFrHiPtTl, Translation } from './translation';

export const pt: Partial<
  Translation<
    | EnglishInDeEsFrHiPtTl
    | 'link'
    | 'video'
    | 'reasonSpam'
    | 'expressYourReportHint'
    | 'modLabel'
    | 'glitterbombLabel'
    | 'camera'
    | 'notificationGlitterbombed'
  >
> = {
  votesCount: (votes) => `${votes} votos`,
  yearsAgo: (count) => `${count} anos atrás`,
};
