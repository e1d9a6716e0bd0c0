import type { LinkMetaData } from '../../data/posts.ts';
import { declareState } from '../../data/declareState.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import { requireFound, Refusal } from '../../refusal.ts';
import { findFictionalPage } from '../../sample/webPages.ts';
import type { Site } from '../../services.ts';
import { describeHtml } from './describeHtml.ts';
import { describeAppPage } from './describeAppPage.ts';
import { fetchPage } from './fetchPage.ts';

/** Caches the latest previews by address, since publishing a post requests the preview of its link again. */
const previewCache = declareState(() => new Map<string, LinkMetaData>());
const maxCachedPreviews = 100;

/** Parses a web address as people type it, with or without a scheme: "example.org/soup". */
export function parseLink(text: string): URL {
  const link = text.trim();
  const url = URL.parse(/^[a-z][a-z\d+.-]*:\/\//i.test(link) ? link : `https://${link}`);
  if (!url || !/^https?:$/.test(url.protocol) || url.username || /\s/.test(link))
    throw new Refusal('InvalidArgument', 'not a link');
  return url;
}

async function fetchLinkMetaData(url: URL, { appUrl, data }: Site): Promise<LinkMetaData> {
  if (url.origin === appUrl)
    return { url: url.href, host: url.host, ...requireFound(describeAppPage(url, data), 'page') };
  const fictionalPage = findFictionalPage(url);
  if (fictionalPage) return fictionalPage;
  const page = await fetchPage(url);
  // Keep the original address, not the one after redirects.
  return { ...describeHtml(page.html, page.url), url: url.href };
}

export async function loadLinkMetaData(site: Site, text: string): Promise<LinkMetaData> {
  const url = parseLink(text);
  const cached = previewCache(site.data).get(url.href);
  if (cached) return cached;
  const page = await fetchLinkMetaData(url, site);
  // Don't cache pages of the app: they change, and not everybody may see them.
  if (url.origin === site.appUrl) return page;
  const cache = previewCache(site.data).set(url.href, page);
  if (cache.size > maxCachedPreviews) cache.delete(cache.keys().next().value!);
  return page;
}

export const links: Resolvers = {
  queries: {
    async linkMetaData({ link }: { link: string }, { services, absoluteUrl }) {
      try {
        const page = await loadLinkMetaData(services, link);
        return { data: { ...page, imageUrl: absoluteUrl(page.imageUrl) } };
      } catch (error) {
        // Hide the reason, because it could reveal something about this network.
        throw error instanceof Refusal ? error : new Refusal('NotFound', 'no page behind this link');
      }
    },
  },
};
