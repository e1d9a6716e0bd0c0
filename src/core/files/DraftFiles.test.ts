/*
 * Checks that the files of an unsent message can be found again later, and that they come back
 * either all together or not at all.
 */
import { expect, test, vi } from 'vitest';
import type { PickedImage } from './PickedFile';
// With its extension: otherwise the tests would load `DraftFiles.web.ts`.
import { DraftFiles } from './DraftFiles.ts';

/**
 * Changed during a test to imitate a move; the mock reads it at each call.
 */
let folder = 'file:///version-1/Caches/';
vi.mock('../device/cacheFolder', () => ({ cacheFolder: () => folder }));

vi.mock('../device/fileExists', () => ({
  fileExists: ({ source }: PickedImage) => source !== 'file:///gone.jpg',
}));

const picture = (uri: string): PickedImage => ({
  name: 'a.jpg',
  type: 'image/jpeg',
  size: 9,
  source: uri,
  uri,
});

test('finds an unsent picture after an app update, when iOS has moved the cache folder', async () => {
  const files = new DraftFiles();
  // The second picture lies outside the cache folder, so its address must come back unchanged,
  // while the first must follow the folder to version-2.
  files.save('chat', [picture(`${folder}ImageManipulator/a.jpg`), picture('ph://7')]);
  folder = 'file:///version-2/Caches/';
  expect(await files.get('chat')).toEqual([picture(`${folder}ImageManipulator/a.jpg`), picture('ph://7')]);
});

test('returns no files if the phone has deleted one of them', async () => {
  const files = new DraftFiles();
  files.save('chat', [picture('file:///here.jpg'), picture('file:///gone.jpg')]);
  // One picture still exists, yet the result is empty instead of partial.
  expect(await files.get('chat')).toEqual([]);
});
