// @vitest-environment jsdom
import { expect, test, vi } from 'vitest';
import { passed } from '../passed';
import { readChosen } from './chooseFiles';
import { isPicking } from './isPicking';

test('a large picture is still to come when a small one, chosen after it, is there', async () => {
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
  await passed(50);
  expect(isPicking.value).toBe(true);
  drawn.resolve();
  await Promise.all(chosen);
  expect(isPicking.value).toBe(false);
  // The last one counts where both are for the same place.
  expect(course).toEqual(['large.png', 'small.png']);
});
