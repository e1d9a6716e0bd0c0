import { expect, test } from 'vitest';
import { findGifLink, showGifsFrom, textWithoutGifLink } from './gifLink';

const gif = 'https://media.tenor.com/abc/cat.gif';
const localGif = 'http://127.0.0.1:4000/media/gifs/cat.webp';
showGifsFrom(() => 'http://127.0.0.1:4000/media/gifs/');

test.each([
  ['finds a GIF at the end of the text', `look ${gif}`, gif, 'look'],
  ['finds a GIF that appears twice', `${gif} and ${gif}`, gif, 'and'],
  ['finds a GIF after another link', `https://example.org/a ${gif}`, gif, 'https://example.org/a'],
  ['finds a GIF of the local service', `look ${localGif}`, localGif, 'look'],
  ['ignores other local files', 'http://127.0.0.1:4000/media/files/x.gif', undefined, undefined],
  ['ignores tenor.com in the path', 'https://example.org/tenor.com/x.gif', undefined, undefined],
  ['ignores a host that only ends in tenor.com', 'https://nottenor.com/x.gif', undefined, undefined],
  ['ignores tenor.com as a subdomain', 'https://tenor.com.example.org/x.gif', undefined, undefined],
])('findGifLink %s', (_, text, link, rest) => {
  expect(findGifLink(text)).toBe(link);
  expect(textWithoutGifLink(text)).toBe(rest ?? text);
});
