import { chooseFiles } from './chooseFiles';
import type * as OnPhones from './imagePicker';

export const pickImages: typeof OnPhones.pickImages = (atMost) =>
  chooseFiles('image/*', { isMany: atMost > 1 });

export const pickVideo: typeof OnPhones.pickVideo = () => chooseFiles('video/*');
