import { expect, test } from 'vitest';
import { findGifLink, showGifsFrom, textWithoutGifLink } from './gifLink';

const gif = 'https://media.tenor.com/abc/cat.gif';
const localGif = 'http://127.0.0.1:4000/media/gifs/cat.webp';
showGifsFrom(() => 'http://127.0.0.1:4000/media/gifs/');

test.each([
  ['at the end', `look ${gif}`, gif, 'look'],
  ['twice', `${gif} and ${gif}`, gif, 'and'],
  ['after another link', `https://example.org/a ${gif}`, gif, 'https://example.org/a'],
  ['of the local service', `look ${localGif}`, localGif, 'look'],
  ['beside the local service', 'http://127.0.0.1:4000/media/files/x.gif', undefined, undefined],
  ['with the name in the path only', 'https://example.org/tenor.com/x.gif', undefined, undefined],
  ['with a host that ends alike', 'https://nottenor.com/x.gif', undefined, undefined],
  ['with the name before another host', 'https://tenor.com.example.org/x.gif', undefined, undefined],
])('a GIF link %s', (_, text, link, rest) => {
  expect(findGifLink(text)).toBe(link);
  expect(textWithoutGifLink(text)).toBe(rest ?? text);
});
