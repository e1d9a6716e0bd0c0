import { webSiteUrl } from '../environment/hosts';
import type { Id } from '../paging';

/** What a link to the product web site, a push message or a notification leads to. */
export type DeepLink =
  | { type: 'profile' | 'circle'; id: Id; name: '' }
  | { type: 'profile' | 'circle'; id: ''; name: string }
  | { type: 'post' | 'election' | 'chat'; id: Id }
  | { type: 'user_seeds' | 'delete_account' }
  /** A page for developers. */
  | { type: 'developer' | 'flags' | 'features' }
  /** Opens the app, but no particular page. */
  | { type: '' };

export type DeepLinkType = DeepLink['type'];

const site = new URL(webSiteUrl || 'https://ombrel.example');

/** Parses a link. Returns undefined if it doesn't lead to the product's web site. */
export function parseShareLink(text: string): DeepLink | undefined {
  const url = readUrl(text);
  if (!url || !isOwnSite(url)) return undefined;
  const [kind = '', value = '', ...more] = url.pathname.split('/').filter(Boolean).map(decode);
  if ((kind === 'developer' || kind === 'flags' || kind === 'features') && !value) return { type: kind };
  if ((kind === 'user_seeds' || kind === 'delete_account') && !value) return { type: kind };
  if (!value || more.length > 0) return { type: '' };
  switch (kind) {
    case 'circle':
      return { type: 'circle', id: value, name: '' };
    case 'c':
      return { type: 'circle', id: '', name: value };
    case 'profile':
    case 'user':
      return { type: 'profile', id: value, name: '' };
    case 'u':
      return { type: 'profile', id: '', name: value };
    case 'p':
    case 'post':
      return { type: 'post', id: value };
    case 'election':
      return { type: 'election', id: value };
    case 'chat':
      return { type: 'chat', id: value };
    default:
      return { type: '' };
  }
}

const isOwnSite = ({ protocol, host }: URL) =>
  /^https?:$/.test(protocol) && host.replace(/^www\./, '') === site.host;

/** Reads "ombrel://post/7" as a path of the web site: `URL` would take "post" for the host. */
function readUrl(text: string): URL | undefined {
  const full = text.replace(/^ombrel:\/\/\/?/, `${site.origin}/`);
  try {
    return new URL(/^\w+:/.test(full) && !/^[\w.-]+:\d/.test(full) ? full : `https://${full}`);
  } catch {
    return undefined;
  }
}

function decode(part: string): string {
  try {
    return decodeURIComponent(part);
  } catch {
    return part;
  }
}
