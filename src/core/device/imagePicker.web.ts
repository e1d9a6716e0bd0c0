import { chooseFiles } from './chooseFiles';
import type * as OnPhones from './imagePicker';

export const pickImages: typeof OnPhones.pickImages = (limit) =>
  chooseFiles('image/*', { allowsMultiple: limit > 1 });

export const pickVideo: typeof OnPhones.pickVideo = () => chooseFiles('video/*');
