import type { ComponentProps, ReactNode } from 'react';
import { OmbrelTabBar } from '../bars/OmbrelTabBar';
import { SwipedPages } from './SwipedPages';

type Props<Tab extends string> = ComponentProps<typeof OmbrelTabBar<Tab>> & {
  pages: Readonly<Record<Tab, ReactNode>>;
};

/** Tabs with the selected tab's page below them. A swipe selects the next tab. */
export function SwipedTabs<Tab extends string>({ pages, ...bar }: Props<Tab>) {
  const { tabs, selected, onSelect } = bar;
  const names = Object.keys(tabs) as Tab[];
  return (
    <>
      <OmbrelTabBar {...bar} />
      <SwipedPages
        place={names.indexOf(selected)}
        onPageChange={(place) => onSelect(names[place] ?? selected)}
        pages={names.map((key, place) => ({ key, place, content: pages[key] }))}
      />
    </>
  );
}
