import { readText, type JsonObject } from '../json';

export interface AuthTokens {
  readonly accessToken: string;
  readonly refreshToken: string;
}

/** Used when no user is signed in. */
export const noTokens: AuthTokens = { accessToken: '', refreshToken: '' };

/** Reads a missing token as "". */
export const parseAuthTokens = (json: JsonObject): AuthTokens => ({
  accessToken: readText(json, 'accessToken'),
  refreshToken: readText(json, 'refreshToken'),
});

/** Returns true if a token has expired. An unreadable token counts as valid: the back end decides. */
export function isTokenExpired(token: string): boolean {
  // Cache the last token: every request checks it, and parsing takes a millisecond on a slow phone.
  if (token !== lastToken.token) lastToken = { token, expiresAt: readExpiry(token) };
  return Date.now() > lastToken.expiresAt;
}

let lastToken = { token: '', expiresAt: Infinity };

function readExpiry(token: string): number {
  try {
    const payload = token.split('.')[1] ?? '';
    const { exp } = JSON.parse(atob(payload.replaceAll('-', '+').replaceAll('_', '/'))) as { exp: number };
    return exp * 1000;
  } catch {
    return Infinity;
  }
}
