import { expect, test } from 'vitest';
import { removeVideoMetadata } from './removeVideoMetadata';

const box = (name: string, ...content: string[]) => {
  const text = name + content.join('');
  return String.fromCharCode(0, 0, 0, text.length + 4) + text;
};
/** A box with a 64-bit length. */
const longBox = (name: string, content: string) =>
  `\0\0\0\x01${name}\0\0\0\0\0\0\0${String.fromCharCode(content.length + 16)}${content}`;

const videoWith = (inMovie: string, inTrack: string) =>
  box('ftyp', 'isom') +
  box('moov', box('mvhd', 'size'), inMovie, box('trak', inTrack, box('tkhd', 'turned')));

test.each([
  ['the "udta" box', box('udta', box('©xyz', '+48.1+11.5/')), box('free', '\0'.repeat(19))],
  ['the "meta" box of iPhones', box('meta', 'keys', '+48.1+11.5/'), box('free', '\0'.repeat(15))],
])('removes the location of a video from %s', async (_, location, blank) => {
  const frames = longBox('mdat', 'udta meta moov');
  const video = new Blob([Buffer.from(videoWith(location, location) + frames, 'latin1')], {
    type: 'video/mp4',
  });
  const clean = await removeVideoMetadata(video);
  expect(Buffer.from(await clean.arrayBuffer()).toString('latin1')).toBe(videoWith(blank, blank) + frames);
  expect(clean.type).toBe('video/mp4');
});

test.each(['%PDF-1.7 udta', '\x1aE\xdf\xa3 a film of another kind', '\0\0\0\x01moov'])(
  'leaves other files unchanged: %j',
  async (text) => {
    const result = await removeVideoMetadata(new Blob([Buffer.from(text, 'latin1')]));
    expect(Buffer.from(await result.arrayBuffer()).toString('latin1')).toBe(text);
  },
);
