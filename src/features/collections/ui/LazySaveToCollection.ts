import { lazyPage } from '../../../core/navigation/lazyPage';

export const loadSaveToCollection = () => import('./SaveToCollectionSheet');

/** Saving a post belongs to the first pages, sorting it doesn't. */
export const LazySaveToCollection = lazyPage(loadSaveToCollection);
