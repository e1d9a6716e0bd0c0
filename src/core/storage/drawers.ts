import type { Id } from '../paging';

// In browsers, each tab has its own storage slot ("drawer") for drafts. Phones need only one.
export const openDrawer = async (_userId: Id) => {};
export const textsInMyDrawers = (userId: Id): readonly string[] => [`texts of ${userId}`];
export const textsInAllDrawers = textsInMyDrawers;
