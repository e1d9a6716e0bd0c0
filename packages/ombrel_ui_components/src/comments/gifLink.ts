import { splitLinks } from '../text/links';

/** Only pictures of the GIF service show by themselves: any other address could be chosen to watch who reads. */
const gifHosts = /^https:\/\/(?:[\w-]+\.)*tenor\.com\//i;
let standIn: (() => string) | undefined;

/** Where the pictures of a local GIF service begin: they count too. */
export const showGifsFrom = (address: () => string) => void (standIn = address);

const isGif = (link: string) => gifHosts.test(link) || (standIn !== undefined && link.startsWith(standIn()));

/** The GIF that somebody added to a comment: its address stands in the text. */
export const findGifLink = (text: string): string | undefined =>
  splitLinks(text).find(({ link = '' }) => isGif(link))?.link;

/** The text as people read it, while the GIF shows below. */
export function textWithoutGifLink(text: string): string {
  const link = findGifLink(text);
  return link === undefined ? text : text.replaceAll(link, '').trim();
}
