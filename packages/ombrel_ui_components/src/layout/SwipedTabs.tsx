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
        position={names.indexOf(selected)}
        onPageChange={(index) => onSelect(names[index] ?? selected)}
        pages={names.map((key, position) => ({ key, position, content: pages[key] }))}
      />
    </>
  );
}
