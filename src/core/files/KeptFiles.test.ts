import { expect, test, vi } from 'vitest';
import type { PickedImage } from './PickedFile';
// By its whole name: others would get the one for browsers.
import { KeptFiles } from './KeptFiles.ts';

let folder = 'file:///version-1/Caches/';
vi.mock('../device/cacheFolder', () => ({ cacheFolder: () => folder }));

vi.mock('../device/isFileThere', () => ({
  isFileThere: ({ source }: PickedImage) => source !== 'file:///gone.jpg',
}));

const picture = (uri: string): PickedImage => ({
  name: 'a.jpg',
  type: 'image/jpeg',
  size: 9,
  source: uri,
  uri,
});

test('a picture that couldn’t be sent is still found after an update, for which iPhones move it', async () => {
  const files = new KeptFiles();
  files.keep('chat', [picture(`${folder}ImageManipulator/a.jpg`), picture('ph://7')]);
  folder = 'file:///version-2/Caches/';
  expect(await files.at('chat')).toEqual([picture(`${folder}ImageManipulator/a.jpg`), picture('ph://7')]);
});

test('of files that belong together none are left once the phone has deleted one', async () => {
  const files = new KeptFiles();
  files.keep('chat', [picture('file:///here.jpg'), picture('file:///gone.jpg')]);
  expect(await files.at('chat')).toEqual([]);
});
