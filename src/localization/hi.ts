import type { EnglishInDeEsFrHiPtTl, Translation } from './translation';

export const hi: Partial<
  Translation<EnglishInDeEsFrHiPtTl | 'usersLower' | 'inviteUsers' | 'circlePage' | 'sliceOf' | 'unmute'>
> = {};
