export const navItems = ['feed', 'discover', 'add', 'chat', 'notifications'] as const;

export type OmbrelNavItem = (typeof navItems)[number];
/** The items with a page of their own; "add" opens the post composer. */
export type MainTab = Exclude<OmbrelNavItem, 'add'>;

export const isMainTab = (item: OmbrelNavItem): item is MainTab => item !== 'add';

/** The name under which analytics knows an item. */
export const navItemValue = (item: OmbrelNavItem) => (item === 'discover' ? 'discovery' : item);

/** The tab that a swipe over the bar leads to, if there is one: -1 to the left, 1 to the right. */
export function neighbourTab(items: readonly OmbrelNavItem[], selected: OmbrelNavItem, step: -1 | 1) {
  const position = items.indexOf(selected);
  if (position < 0) return undefined;
  return step === 1
    ? items.slice(position + 1).find(isMainTab)
    : items.slice(0, position).findLast(isMainTab);
}
