// @vitest-environment jsdom
import { expect, test, vi } from 'vitest';
import { delay } from '../delay';
import { readChosen } from './chooseFiles';
import { isPickingFiles } from './isPickingFiles';

test('returns files in the order of choice, even if an earlier one takes longer', async () => {
  const drawn = Promise.withResolvers<void>();
  vi.stubGlobal(
    'Image',
    class {
      src = '';
      decode = () => (this.src === 'blob:large.png' ? drawn.promise : Promise.resolve());
    },
  );
  Object.assign(URL, { createObjectURL: (file: File) => `blob:${file.name}`, revokeObjectURL: () => {} });
  const choose = (name: string) => readChosen([new File(['x'], name, { type: 'image/png' })]);
  const course: string[] = [];
  const note = ([picture]: { name: string }[]) => course.push(picture!.name);
  const chosen = [choose('large.png').then(note), choose('small.png').then(note)];
  await delay(50);
  expect(isPickingFiles.value).toBe(true);
  drawn.resolve();
  await Promise.all(chosen);
  expect(isPickingFiles.value).toBe(false);
  // The order matters if both are for the same field: the last one wins.
  expect(course).toEqual(['large.png', 'small.png']);
});
