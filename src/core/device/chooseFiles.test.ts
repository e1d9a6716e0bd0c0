// @vitest-environment jsdom
import { expect, test, vi } from 'vitest';
import { delay } from '../delay';
import { readChosenFiles } from './chooseFiles';
import { isPickingFiles } from './isPickingFiles';

test('returns files in the order of choice, even if an earlier one takes longer', async () => {
  const decoding = Promise.withResolvers<void>();
  vi.stubGlobal(
    'Image',
    class {
      src = '';
      decode = () => (this.src === 'blob:large.png' ? decoding.promise : Promise.resolve());
    },
  );
  Object.assign(URL, { createObjectURL: (file: File) => `blob:${file.name}`, revokeObjectURL: () => {} });
  const choose = (name: string) => readChosenFiles([new File(['x'], name, { type: 'image/png' })]);
  const returnedNames: string[] = [];
  const recordName = ([picture]: { name: string }[]) => returnedNames.push(picture!.name);
  const chosen = [choose('large.png').then(recordName), choose('small.png').then(recordName)];
  await delay(50);
  expect(isPickingFiles.value).toBe(true);
  decoding.resolve();
  await Promise.all(chosen);
  expect(isPickingFiles.value).toBe(false);
  // The order matters if both are for the same field: the last one wins.
  expect(returnedNames).toEqual(['large.png', 'small.png']);
});
