/*
 * Builds an SVG thumbnail from one of two fixed drawings, a sheet of paper or a strip of film, and
 * returns it in the form of a stored file, so that callers can serve it like an upload.
 */
import type { StoredFile } from '../data/data.ts';

const pages = `<rect width="240" height="240" fill="#e4e7ec"/>
<path d="M66 34h78l34 34v138H66z" fill="#fff"/><path d="M144 34v34h34z" fill="#c9ced8"/>
<path d="M84 92h76M84 112h76M84 132h76M84 152h76M84 172h44" stroke="#c9ced8" stroke-width="7" stroke-linecap="round"/>`;

/**
 * The two dashed lines form the perforation: 14 wide with dashes of 14, they give squares.
 */
const film = `<defs><linearGradient id="a" x2="1" y2="1"><stop stop-color="#4b5270"/><stop offset="1" stop-color="#171a26"/></linearGradient></defs>
<rect width="240" height="240" fill="url(#a)"/>
<path d="M24 0v240M216 0v240" stroke="#fff" stroke-opacity=".2" stroke-width="14" stroke-dasharray="14 14"/>`;

/** The thumbnail of a document, or of an uploaded video that this back end can't decode. */
export const drawPlaceholder = (isVideo: boolean): StoredFile => ({
  type: 'image/svg+xml',
  bytes: Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 240 240" width="240" height="240">${isVideo ? film : pages}</svg>`,
  ),
});
