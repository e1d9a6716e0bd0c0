import type { LinkMetaData } from '../../data/posts.ts';
import { remember } from '../../data/remember.ts';
import type { Answers } from '../../graphql/answers.ts';
import { found, Refusal } from '../../refusal.ts';
import { findMadeUpPage } from '../../sample/webPages.ts';
import type { Site } from '../../services.ts';
import { describeHtml } from './describeHtml.ts';
import { describeOwnPage } from './describeOwnPage.ts';
import { fetchPage } from './fetchPage.ts';

/** The pages looked at last, by what was typed: a link is looked at once more when its post is sent. */
const seen = remember(() => new Map<string, LinkMetaData>());
const mostSeen = 100;

/** An address of the web as people write it: "example.org/soup" will do. */
export function readLink(text: string): URL {
  const link = text.trim();
  const url = URL.parse(/^[a-z][a-z\d+.-]*:\/\//i.test(link) ? link : `https://${link}`);
  if (!url || !/^https?:$/.test(url.protocol) || url.username || /\s/.test(link))
    throw new Refusal('InvalidArgument', 'not a link');
  return url;
}

async function look(url: URL, { appUrl, data }: Site): Promise<LinkMetaData> {
  if (url.origin === appUrl)
    return { url: url.href, host: url.host, ...found(describeOwnPage(url, data), 'page') };
  const madeUp = findMadeUpPage(url);
  if (madeUp) return madeUp;
  const page = await fetchPage(url);
  // The link itself leads where its writer meant it to.
  return { ...describeHtml(page.html, page.url), url: url.href };
}

export async function loadLinkMetaData(site: Site, text: string): Promise<LinkMetaData> {
  const url = readLink(text);
  const known = seen(site.data).get(url.href);
  if (known) return known;
  const page = await look(url, site);
  // What stands on this site changes, and not everybody may see it.
  if (url.origin === site.appUrl) return page;
  const all = seen(site.data).set(url.href, page);
  if (all.size > mostSeen) all.delete(all.keys().next().value!);
  return page;
}

export const links: Answers = {
  queries: {
    async linkMetaData({ link }: { link: string }, { services, address }) {
      try {
        const page = await loadLinkMetaData(services, link);
        return { data: { ...page, imageUrl: address(page.imageUrl) } };
      } catch (error) {
        // Why it didn't come is no business of whoever asks: it would tell them of this network.
        throw error instanceof Refusal ? error : new Refusal('NotFound', 'no page behind this link');
      }
    },
  },
};
