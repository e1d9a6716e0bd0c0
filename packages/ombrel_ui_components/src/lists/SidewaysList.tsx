import type { ReactElement } from 'react';
import { View } from 'react-native';
import { DrawnSoon } from '../layout/DrawnSoon';
import { ScrollInside } from '../layout/ScrollInside';
import { FlashList } from './FlashList';

type Props<Item> = {
  items: readonly Item[];
  keyOf: (item: Item) => string;
  renderItem: (item: Item) => ReactElement;
  height: number;
  gap?: number;
  /** Room before the first and after the last one: they pass below the edges of the page. */
  edge?: number;
  onEndNear?: () => void;
  /** Stands after the last one, such as a loader. */
  end?: ReactElement;
};

/** A list that measures itself costs more than it saves here. */
const few = 3;

/** Cards beside each other, of which only those near the view are drawn. */
export function SidewaysList<Item>(props: Props<Item>) {
  const { items, keyOf, renderItem, height, gap = 12, edge = 24, onEndNear, end } = props;
  const look = {
    horizontal: true,
    showsHorizontalScrollIndicator: false,
    keyboardShouldPersistTaps: 'handled',
  } as const;
  const isShort = items.length <= few && !onEndNear;
  return (
    <View style={{ height }}>
      {isShort ? (
        <ScrollInside {...look} contentContainerStyle={{ gap, paddingHorizontal: edge }}>
          {items.map((item, place) => (
            <DrawnSoon key={keyOf(item)} height={height} atOnce={place === 0}>
              {renderItem(item)}
            </DrawnSoon>
          ))}
        </ScrollInside>
      ) : (
        <FlashList
          {...look}
          data={items}
          keyExtractor={keyOf}
          renderItem={({ item }) => renderItem(item)}
          ItemSeparatorComponent={() => <View style={{ width: gap }} />}
          ListFooterComponent={end}
          onEndReached={onEndNear}
          renderScrollComponent={ScrollInside}
          contentContainerStyle={{ paddingHorizontal: edge }}
        />
      )}
    </View>
  );
}
