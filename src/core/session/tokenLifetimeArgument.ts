import { debugSettings } from '../environment/debugSettings';

/**
 * Requests short-lived tokens if a developer has turned them on to test token renewal. The argument is part of the
 * query text, because a variable would need the name of its type, which may differ between back ends.
 */
export const tokenLifetimeArgument = () =>
  debugSettings.value.shortLivedTokens
    ? 'debugOption: { accessTokenTtlSeconds: 20, refreshTokenTtlSeconds: 60 }'
    : '';
