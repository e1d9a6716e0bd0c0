/*
 * Turns the HTML of a page into the fields of a link preview, using string searches instead of a
 * full parser. `describeHtml` cuts the text at each meta tag, collects names and contents in a
 * map, and then picks the first filled one from lists in order of preference. Attributes and the
 * title both pass through `decodeText`, so entities are resolved and whitespace is collapsed
 * before the lengths are cut.
 */
import type { LinkMetaData } from '../../data/posts.ts';

/** Reads the preview of a link from the page's meta tags. Without a title in them, uses the page's own title. */
export function describeHtml(html: string, url: URL): LinkMetaData {
  const metaTags = new Map<string, string>();
  // Splitting the text keeps this fast. A regular expression for whole tags could take very long on a malicious page.
  for (const textAfterMeta of html.split(/<meta(?=\s)/i, maxMetaTags).slice(1)) {
    // Ends the tag at the first `>` outside quotes, so `content="a > b"` stays whole.
    const [tag = ''] = /^(?:"[^"]*"|'[^']*'|[^>"'])*/.exec(textAfterMeta.slice(0, maxTagLength)) ?? [];
    const name = (readAttribute(tag, 'property') || readAttribute(tag, 'name')).toLowerCase();
    const content = readAttribute(tag, 'content');
    // The first tag with content wins; an empty one doesn't block a later tag of the same name.
    if (content && !metaTags.has(name)) metaTags.set(name, content);
  }
  const firstContent = (...names: string[]) => names.map((name) => metaTags.get(name)).find(Boolean) ?? '';
  const title = firstContent('og:title', 'twitter:title') || readTitle(html);
  const imageAddress = firstContent('og:image', 'og:image:url', 'twitter:image', 'twitter:image:src');
  const image = imageAddress ? URL.parse(imageAddress, url) : null;
  return {
    title: title.slice(0, 300),
    description: firstContent('og:description', 'twitter:description', 'description').slice(0, 1000),
    imageUrl: image && /^https?:$/.test(image.protocol) ? image.href : '',
    host: url.host.replace(/^www\./, ''),
    url: url.href,
  };
}

const maxMetaTags = 200;
const maxTagLength = 4000;

function readTitle(html: string): string {
  const start = html.search(/<title[\s>]/i);
  const titleTag = start < 0 ? '' : html.slice(start, start + maxTagLength);
  return decodeText(/^<title[^>]*>([^<]*)/i.exec(titleTag)?.[1] ?? '');
}

function readAttribute(tag: string, name: string): string {
  // The whitespace before the name keeps `data-content=` from being read as `content`.
  const match = new RegExp(`\\s${name}\\s*=\\s*(?:"([^"]*)"|'([^']*)'|([^\\s"'>]+))`, 'i').exec(tag);
  return decodeText(match?.[1] ?? match?.[2] ?? match?.[3] ?? '');
}

const namedEntities: Record<string, string> = {
  amp: '&',
  apos: "'",
  gt: '>',
  hellip: '…',
  laquo: '«',
  lt: '<',
  mdash: '—',
  nbsp: ' ',
  ndash: '–',
  quot: '"',
  raquo: '»',
  rsquo: '’',
};

const decodeText = (text: string) =>
  text
    .replace(
      /&(?:#x([\da-f]{1,6})|#(\d{1,7})|(\w+));/gi,
      (entity, hex?: string, decimal?: string, name?: string) => {
        if (name) return namedEntities[name.toLowerCase()] ?? entity;
        const code = hex ? parseInt(hex, 16) : Number(decimal);
        // Six hex digits can exceed 0x10ffff, where `String.fromCodePoint` would throw.
        return code <= 0x10ffff ? String.fromCodePoint(code) : '';
      },
    )
    .replace(/\s+/g, ' ')
    .trim();
