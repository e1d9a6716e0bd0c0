import { authenticateInBrowser, statePrefix } from '../../../core/device/authenticateInBrowser';
import { randomText } from '../../../core/device/randomText';
import { EnvironmentConfigProvider } from '../../../core/environment/EnvironmentConfigProvider';
import { locate } from '../../../dependency_injection/locator';

/** What a service gives to whom it may tell about somebody. Only the back end can redeem it. */
export interface AuthorizationCode {
  readonly code: string;
  readonly redirectUri: string;
}

const settings = () => locate(EnvironmentConfigProvider).getEnvironmentConfig();

/** Both answer nothing when the person closes the page or refuses there, and fail when it can't be opened. */
export async function authorizeDiscord() {
  const { discordUrl, discordClientId, webLoginUrl } = await settings();
  return authorize(`${discordUrl}/api/oauth2/authorize`, webLoginUrl, {
    client_id: discordClientId,
    redirect_uri: webLoginUrl,
    strictDiscoveryDocumentValidation: 'false',
    grant_type: 'authorization_code',
    oidc: 'false',
    response_type: 'code',
    disablePKCE: 'true',
    scope: 'identify',
  });
}

export async function authorizeRoblox() {
  const { robloxUrl, robloxClientId, robloxAuthSuccessUrl } = await settings();
  return authorize(robloxUrl, robloxAuthSuccessUrl, {
    client_id: robloxClientId,
    redirect_uri: robloxAuthSuccessUrl,
    grant_type: 'authorization_code',
    response_type: 'Code',
    prompts: 'login consent',
    scope: 'openid universe-messaging-service:publish profile asset:read asset:write',
  });
}

async function authorize(
  page: string,
  redirectUri: string,
  question: Record<string, string>,
): Promise<AuthorizationCode | undefined> {
  // It comes back with the answer. Without it a link could sign people in as somebody else, or link a stranger's account.
  const state = statePrefix + randomText();
  const address = `${page}?${new URLSearchParams({ ...question, state }).toString()}`;
  const returned = await authenticateInBrowser({ address, redirectUri, state });
  if (!returned) return undefined;
  const { searchParams } = new URL(returned);
  const code = searchParams.get('state') === state && searchParams.get('code');
  return code ? { code, redirectUri } : undefined;
}
