export const navItems = ['feed', 'discover', 'add', 'chat', 'notifications'] as const;

export type OmbrelNavItem = (typeof navItems)[number];
/** The items with a page of their own; "add" opens the post composer. */
export type MainTab = Exclude<OmbrelNavItem, 'add'>;

export const isMainTab = (item: OmbrelNavItem): item is MainTab => item !== 'add';

/** The name of an item in analytics events. */
export const navItemAnalyticsName = (item: OmbrelNavItem) => (item === 'discover' ? 'discovery' : item);

/** Returns the next tab to the left (-1) or right (1) of the selected one, if any. */
export function findAdjacentTab(items: readonly OmbrelNavItem[], selected: OmbrelNavItem, step: -1 | 1) {
  const position = items.indexOf(selected);
  if (position < 0) return undefined;
  return step === 1
    ? items.slice(position + 1).find(isMainTab)
    : items.slice(0, position).findLast(isMainTab);
}
