import { mediaFromBlob } from './chooseFiles';
import type { fetchMedia as OnPhones } from './fetchMedia';

export const fetchMedia: typeof OnPhones = async (url, _, name) => {
  const answer = await fetch(url);
  if (!answer.ok) throw new Error(`no file: ${answer.status}`);
  return mediaFromBlob(await answer.blob(), name);
};
