import type { PickedImage } from '../../../core/files/PickedFile';
import type { Slice } from './slice';

/** Changes to a slice, or the values of a new one. Omitted fields stay unchanged. */
export type SliceChanges = Partial<
  Pick<Slice, 'name' | 'description' | 'rules' | 'isPrivate' | 'isDiscoverable'>
> & { readonly picture?: PickedImage };

/** The default values of a new slice. */
export const newSlice = { name: '', description: '', isPrivate: false, isDiscoverable: true };
