import type { placeCursor as onPhones } from './placeCursor';

export const placeCursor: typeof onPhones = (field, at) => {
  field.focus();
  (field as unknown as HTMLTextAreaElement).setSelectionRange(at, at);
};
