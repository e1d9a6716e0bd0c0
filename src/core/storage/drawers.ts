import type { Id } from '../paging';

// Only browsers run the app several times at once, with different drafts in each tab.
export const openDrawer = async (_userId: Id) => {};
export const textsInMyDrawers = (userId: Id): readonly string[] => [`texts of ${userId}`];
export const textsInAllDrawers = textsInMyDrawers;
