import type { fetchPictures as onPhones } from './fetchPictures';

export const fetchPictures: typeof onPhones = (urls) => {
  for (const url of urls) new Image().src = url;
};
