import { lazyPage } from '../../../core/navigation/lazyPage';

export const loadSaveToCollection = () => import('./SaveToCollectionSheet');

/** Loaded on demand: users can save posts on the app's first pages, but need this sheet only to choose a collection. */
export const LazySaveToCollection = lazyPage(loadSaveToCollection);
