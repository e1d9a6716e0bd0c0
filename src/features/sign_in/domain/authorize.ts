import { authenticateInBrowser, statePrefix } from '../../../core/device/authenticateInBrowser';
import { randomText } from '../../../core/device/randomText';
import { EnvironmentConfigProvider } from '../../../core/environment/EnvironmentConfigProvider';
import { locate } from '../../../dependency_injection/locator';

/** An OAuth authorization code. Only the back end can redeem it. */
export interface AuthorizationCode {
  readonly code: string;
  readonly redirectUri: string;
}

const getConfig = () => locate(EnvironmentConfigProvider).getEnvironmentConfig();

/** Returns undefined if the user cancels, and throws if the page can't be opened. So does `authorizeRoblox`. */
export async function authorizeDiscord() {
  const { discordUrl, discordClientId, webLoginUrl } = await getConfig();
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
  const { robloxUrl, robloxClientId, robloxAuthSuccessUrl } = await getConfig();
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
  authorizationUrl: string,
  redirectUri: string,
  parameters: Record<string, string>,
): Promise<AuthorizationCode | undefined> {
  // The response must contain this value. Otherwise an attacker's link could sign the user in as someone else, or link
  // a stranger's account.
  const state = statePrefix + randomText();
  const address = `${authorizationUrl}?${new URLSearchParams({ ...parameters, state }).toString()}`;
  const returnUrl = await authenticateInBrowser({ address, redirectUri, state });
  if (!returnUrl) return undefined;
  const { searchParams } = new URL(returnUrl);
  const code = searchParams.get('state') === state && searchParams.get('code');
  return code ? { code, redirectUri } : undefined;
}
