import { openPage } from '../../../core/navigation/navigation';
import type { Collection } from './collection';

export const openCollection = (collection: Collection) => openPage('Collection', { collection });
