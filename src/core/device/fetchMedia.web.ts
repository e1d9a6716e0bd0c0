import { mediaFromBlob } from './chooseFiles';
import type { fetchMedia as OnPhones } from './fetchMedia';

export const fetchMedia: typeof OnPhones = async (url, _, name) => {
  const response = await fetch(url);
  if (!response.ok) throw new Error(`no file: ${response.status}`);
  return mediaFromBlob(await response.blob(), name);
};
