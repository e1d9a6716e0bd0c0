import type { PickedMedia } from '../files/PickedFile';

/** Lets people choose files of their computer, in browsers. Those know no limit but one. */
export function chooseFiles(accept: string, { isMany = false } = {}): Promise<PickedMedia[]> {
  const input = document.createElement('input');
  Object.assign(input, { type: 'file', accept, multiple: isMany, hidden: true });
  // Some forget an input that is in no document before the person has chosen.
  document.body.append(input);
  return new Promise((settle) => {
    const end = () => {
      input.remove();
      settle(Array.from(input.files ?? [], (file) => mediaFromBlob(file, file.name)));
    };
    input.addEventListener('change', end);
    input.addEventListener('cancel', end);
    input.click();
  });
}

export const mediaFromBlob = (file: Blob, name: string): PickedMedia => ({
  name,
  type: file.type,
  size: file.size,
  source: file,
  uri: URL.createObjectURL(file),
});
