import type { Id } from '../../../core/paging';
import { useStoredItem } from '../../../core/state/useStoredItem';
import { locate } from '../../../dependency_injection/locator';
import { CircleStore } from './CircleStore';

export const useCircle = (id: Id) => useStoredItem(locate(CircleStore), id);
