import { useEffect, useEffectEvent, useRef, useState, type ComponentRef, type ReactElement } from 'react';
import { Platform, type ScrollView, useWindowDimensions } from 'react-native';
import { DeferredRender } from '../layout/DeferredRender';
import { PlainView } from '../layout/PlainView';
import { readingColumn } from '../layout/readingColumn';
import { SheetAwareScrollView } from '../layout/SheetAwareScrollView';
import { SidewaysArrows } from './SidewaysArrows';
import { useNonBlockingScroll } from './useNonBlockingScroll';

type Props<Item> = {
  items: readonly Item[];
  keyOf: (item: Item) => string;
  renderItem: (item: Item) => ReactElement;
  itemWidth: number;
  height: number;
  gap?: number;
  /** Space before the first and after the last card. It scrolls with the cards. */
  edge?: number;
  onEndNear?: () => void;
  /** Shown after the last card, such as a loader. */
  end?: ReactElement;
};

/** Number of cards rendered outside the viewport, on either side. */
const ahead = 2;

/**
 * A horizontal list of equally wide cards that renders only those near the viewport. It measures nothing: a page has
 * many of these lists, and measuring one would delay the others.
 */
export function SidewaysList<Item>(props: Props<Item>) {
  const { items, keyOf, renderItem, itemWidth, height, gap = 12, edge = 24, onEndNear, end } = props;
  const room = Math.min(useWindowDimensions().width, readingColumn.maxWidth);
  const step = itemWidth + gap;
  /** Number of cards that are at least partly scrolled out at the start. */
  const [gone, setGone] = useState(0);
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);

  const from = Math.max(0, Math.min(gone, items.length) - ahead);
  const to = Math.min(items.length, gone + Math.ceil(room / step) + ahead);
  const isEndNear = to === items.length;
  const askForMore = useEffectEvent(() => onEndNear?.());
  useEffect(() => {
    if (isEndNear) askForMore();
  }, [isEndNear, items]);

  const cardsToLeave = (offset: number) => Math.max(0, Math.ceil((offset - 1) / step));
  const patientScroll = useNonBlockingScroll({
    onScroll: ({ nativeEvent }) => setGone(cardsToLeave(nativeEvent.contentOffset.x)),
  });
  return (
    <PlainView style={[{ height }, onceInSight]}>
      <SheetAwareScrollView
        ref={scroller}
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        {...patientScroll}
        contentContainerStyle={{
          gap,
          paddingLeft: edge + from * step,
          paddingRight: edge + (items.length - to) * step,
        }}
      >
        {items.slice(from, to).map((item, i) => (
          <PlainView key={keyOf(item)} style={{ width: itemWidth }}>
            <DeferredRender height={height} immediately={from + i === 0}>
              {renderItem(item)}
            </DeferredRender>
          </PlainView>
        ))}
        {isEndNear && end}
      </SheetAwareScrollView>
      <SidewaysArrows
        isAtStart={gone === 0}
        isAtEnd={gone >= cardsToLeave(2 * edge + items.length * step - gap - room)}
        onStep={(way) =>
          scroller.current!.scrollTo({
            x: (gone + way * Math.max(1, Math.floor((room - edge) / step))) * step,
          })
        }
      />
    </PlainView>
  );
}

/** Browsers skip the layout and paint of the content until it is near the viewport. */
const onceInSight = Platform.OS === 'web' && ({ contentVisibility: 'auto' } as object);
