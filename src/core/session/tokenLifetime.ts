import { debugSettings } from '../environment/debugSettings';

const short = { accessTokenTtlSeconds: 20, refreshTokenTtlSeconds: 60 };

export type TokenLifetime = typeof short;

/** How long new tokens are to count, where a developer tries their renewal; otherwise the back end decides. */
export const tokenLifetime = () => (debugSettings.value.shortLivedTokens ? short : undefined);
