import { splitLinks } from '../text/links';

/** Only pictures of the GIF service are loaded automatically. Any other URL could be used to track readers. */
const gifHosts = /^https:\/\/(?:[\w-]+\.)*tenor\.com\//i;
let getLocalGifUrl: (() => string) | undefined;

/** Sets the URL of a local GIF service. Pictures whose URL starts with it are shown too. */
export const showGifsFrom = (getUrl: () => string) => void (getLocalGifUrl = getUrl);

const isGif = (link: string) =>
  gifHosts.test(link) || (getLocalGifUrl !== undefined && link.startsWith(getLocalGifUrl()));

/** Returns the GIF of a comment, whose URL is part of the comment's text. */
export const findGifLink = (text: string): string | undefined =>
  splitLinks(text).find(({ link = '' }) => isGif(link))?.link;

/** Returns the text without the URL of its GIF, which is shown below the text. */
export function textWithoutGifLink(text: string): string {
  const link = findGifLink(text);
  return link === undefined ? text : text.replaceAll(link, '').trim();
}
