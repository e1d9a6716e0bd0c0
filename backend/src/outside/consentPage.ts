import type { Data } from '../data/data.ts';
import { accountsAt, type OutsideService, createAuthorizationCode } from '../data/outsideAccounts.ts';
import { escapeHtml } from '../http/escapeHtml.ts';

const names: Record<OutsideService, string> = {
  apple: 'Apple',
  google: 'Google',
  discord: 'Discord',
  roblox: 'Roblox',
};

const style = `
  :root { color-scheme: light dark; }
  body { margin: 0 auto; max-width: 360px; padding: 48px 24px; font: 16px/1.4 'Helvetica Neue', Arial, sans-serif; }
  h1 { margin: 0 0 4px; font-size: 24px; }
  p { margin: 0 0 24px; opacity: 0.7; }
  a { display: block; margin-top: 12px; padding: 14px 20px; border-radius: 999px; border: 1px solid #8888; color: inherit;
    text-align: center; text-decoration: none; }
  a.yes { background: #6c4df5; border-color: transparent; color: #fff; }`;

/** Replaces the page on which a service asks its user to grant the app access. Undefined without a redirect URI. */
export function createConsentPage(
  data: Data,
  service: OutsideService,
  params: URLSearchParams,
): string | undefined {
  const redirectUri = params.get('redirect_uri') ?? '';
  if (!/^https?:$/.test(URL.parse(redirectUri)?.protocol ?? '')) return undefined;
  const link = (responseParams: Record<string, string>, text: string, className = '') => {
    const address = new URL(redirectUri);
    // Add the trailing slash. Otherwise the app's development server would redirect to it and drop the query.
    address.pathname = address.pathname.replace(/\/?$/, '/');
    for (const [name, value] of Object.entries({ ...responseParams, state: params.get('state') ?? '' }))
      address.searchParams.set(name, value);
    return `<a class="${className}" href="${escapeHtml(address.href)}">${escapeHtml(text)}</a>`;
  };
  const accounts = accountsAt(service, data).map((account) =>
    link(
      { code: createAuthorizationCode(data, service, account, redirectUri) },
      `Continue as ${account.name}`,
      'yes',
    ),
  );
  return `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${names[service]}</title><style>${style}</style>
<h1>${names[service]}</h1><p>Ombrel wants to know who you are. This page stands in for the real one.</p>
${accounts.join('')}${link({ error: 'access_denied' }, 'Cancel')}</html>`;
}
