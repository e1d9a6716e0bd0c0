import type { PickedImage } from '../files/PickedFile';

/** Browsers know no limit but one. */
export function pickImages(atMost: number): Promise<PickedImage[]> {
  const input = document.createElement('input');
  Object.assign(input, { type: 'file', accept: 'image/*', multiple: atMost > 1, hidden: true });
  // Some forget an input that is in no document before the person has chosen.
  document.body.append(input);
  return new Promise((settle) => {
    const end = () => {
      input.remove();
      settle(Array.from(input.files ?? [], toImage));
    };
    input.addEventListener('change', end);
    input.addEventListener('cancel', end);
    input.click();
  });
}

const toImage = (file: File): PickedImage => ({
  name: file.name,
  type: file.type,
  size: file.size,
  source: file,
  uri: URL.createObjectURL(file),
});
