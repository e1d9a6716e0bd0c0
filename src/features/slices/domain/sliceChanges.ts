import type { PickedImage } from '../../../core/files/PickedFile';
import type { Slice } from './slice';

/** What somebody tells of a slice. What is left out stays as it is. */
export type SliceChanges = Partial<
  Pick<Slice, 'name' | 'description' | 'rules' | 'isPrivate' | 'isDiscoverable'>
> & { readonly picture?: PickedImage };

/** What one is until somebody says otherwise. */
export const newSlice = { name: '', description: '', isPrivate: false, isDiscoverable: true };
