import { readText, type JsonObject } from '../json';

export interface AuthTokens {
  readonly accessToken: string;
  readonly refreshToken: string;
}

/** Signed out. */
export const noTokens: AuthTokens = { accessToken: '', refreshToken: '' };

/** A token that is missing reads as "". */
export const parseAuthTokens = (json: JsonObject): AuthTokens => ({
  accessToken: readText(json, 'accessToken'),
  refreshToken: readText(json, 'refreshToken'),
});

/** Whether a token's time is over. One that can't be read counts as good: the back end decides. */
export function isTokenExpired(token: string): boolean {
  try {
    const payload = token.split('.')[1] ?? '';
    const { exp } = JSON.parse(atob(payload.replaceAll('-', '+').replaceAll('_', '/'))) as { exp: number };
    return Date.now() > exp * 1000;
  } catch {
    return false;
  }
}
