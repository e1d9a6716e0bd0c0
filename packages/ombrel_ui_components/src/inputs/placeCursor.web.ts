import type { placeCursor as onPhones } from './placeCursor';

export const placeCursor: typeof onPhones = (field, position) => {
  field.focus();
  (field as unknown as HTMLTextAreaElement).setSelectionRange(position, position);
};
