import type { Id } from '../paging';

// In browsers, each tab has its own storage slot for drafts. Phones need only one.
export const claimDraftSlot = async (_userId: Id) => {};
export const ownSlotKeys = (userId: Id): readonly string[] => [`texts of ${userId}`];
export const allSlotKeys = ownSlotKeys;
