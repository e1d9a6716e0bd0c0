import { registerPages, type PageOf } from '../../core/navigation/pages';
import type { Collection } from './domain/collection';

declare module '../../core/navigation/pages' {
  interface Pages {
    Collection: PageOf<{ collection: Collection }>;
  }
}

export function registerCollections() {
  registerPages({ Collection: { load: () => import('./ui/CollectionPage') } });
}
