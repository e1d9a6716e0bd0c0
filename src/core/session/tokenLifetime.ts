import { debugSettings } from '../environment/debugSettings';

/**
 * How long new tokens are to count, where a developer tries their renewal; otherwise the back end decides. It is written
 * into the document, since a variable would need the name of its type, which each back end may choose.
 */
export const tokenLifetime = () =>
  debugSettings.value.shortLivedTokens
    ? 'debugOption: { accessTokenTtlSeconds: 20, refreshTokenTtlSeconds: 60 }'
    : '';
