import type { LinkMetaData } from '../../data/posts.ts';

/** Reads the preview of a link from the page's meta tags, and its title if they have none. */
export function describeHtml(html: string, url: URL): LinkMetaData {
  const metaTags = new Map<string, string>();
  // Splitting the text keeps this fast. A regular expression for whole tags could take very long on a malicious page.
  for (const rest of html.split(/<meta(?=\s)/i, mostTags).slice(1)) {
    const [tag = ''] = /^(?:"[^"]*"|'[^']*'|[^>"'])*/.exec(rest.slice(0, longestTag)) ?? [];
    const name = (attributeOf(tag, 'property') || attributeOf(tag, 'name')).toLowerCase();
    const content = attributeOf(tag, 'content');
    if (content && !metaTags.has(name)) metaTags.set(name, content);
  }
  const first = (...names: string[]) => names.map((name) => metaTags.get(name)).find(Boolean) ?? '';
  const title = first('og:title', 'twitter:title') || titleIn(html);
  const picture = first('og:image', 'og:image:url', 'twitter:image', 'twitter:image:src');
  const image = picture ? URL.parse(picture, url) : null;
  return {
    title: title.slice(0, 300),
    description: first('og:description', 'twitter:description', 'description').slice(0, 1000),
    imageUrl: image && /^https?:$/.test(image.protocol) ? image.href : '',
    host: url.host.replace(/^www\./, ''),
    url: url.href,
  };
}

const mostTags = 200;
const longestTag = 4000;

function titleIn(html: string): string {
  const start = html.search(/<title[\s>]/i);
  const rest = start < 0 ? '' : html.slice(start, start + longestTag);
  return readable(/^<title[^>]*>([^<]*)/i.exec(rest)?.[1] ?? '');
}

function attributeOf(tag: string, name: string): string {
  const found = new RegExp(`\\s${name}\\s*=\\s*(?:"([^"]*)"|'([^']*)'|([^\\s"'>]+))`, 'i').exec(tag);
  return readable(found?.[1] ?? found?.[2] ?? found?.[3] ?? '');
}

const signs: Record<string, string> = {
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

const readable = (text: string) =>
  text
    .replace(
      /&(?:#x([\da-f]{1,6})|#(\d{1,7})|(\w+));/gi,
      (sign, hex?: string, decimal?: string, name?: string) => {
        if (name) return signs[name.toLowerCase()] ?? sign;
        const code = hex ? parseInt(hex, 16) : Number(decimal);
        return code <= 0x10ffff ? String.fromCodePoint(code) : '';
      },
    )
    .replace(/\s+/g, ' ')
    .trim();
