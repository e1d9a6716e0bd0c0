import { splitLinks } from '../text/links';

/** Only pictures of the GIF service are loaded automatically. Any other URL could be used to track readers. */
const gifHosts = /^https:\/\/(?:[\w-]+\.)*tenor\.com\//i;
let localGifAddress: (() => string) | undefined;

/** Also accepts pictures whose URL starts with this address, for a local GIF service. */
export const showGifsFrom = (address: () => string) => void (localGifAddress = address);

const isGif = (link: string) =>
  gifHosts.test(link) || (localGifAddress !== undefined && link.startsWith(localGifAddress()));

/** Returns the GIF of a comment, whose URL is part of the comment's text. */
export const findGifLink = (text: string): string | undefined =>
  splitLinks(text).find(({ link = '' }) => isGif(link))?.link;

/** Returns the text without the URL of its GIF, which is shown below the text. */
export function textWithoutGifLink(text: string): string {
  const link = findGifLink(text);
  return link === undefined ? text : text.replaceAll(link, '').trim();
}
