import { useEffect, useEffectEvent, useRef, useState, type ComponentRef, type ReactElement } from 'react';
import { Platform, type ScrollView, useWindowDimensions } from 'react-native';
import { DeferredRender } from '../layout/DeferredRender';
import { PlainView } from '../layout/PlainView';
import { readingColumn } from '../layout/readingColumn';
import { SheetAwareScrollView } from '../layout/SheetAwareScrollView';
import { HorizontalScrollArrows } from './HorizontalScrollArrows';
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
const extraCards = 2;

/**
 * A horizontal list of equally wide cards that renders only those near the viewport. It measures nothing: a page has
 * many of these lists, and measuring one would delay the others.
 */
export function HorizontalList<Item>(props: Props<Item>) {
  const { items, keyOf, renderItem, itemWidth, height, gap = 12, edge = 24, onEndNear, end } = props;
  const viewportWidth = Math.min(useWindowDimensions().width, readingColumn.maxWidth);
  const step = itemWidth + gap;
  /** Number of cards that are at least partly scrolled past the left edge. */
  const [passedCount, setPassedCount] = useState(0);
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);

  const from = Math.max(0, Math.min(passedCount, items.length) - extraCards);
  const to = Math.min(items.length, passedCount + Math.ceil(viewportWidth / step) + extraCards);
  const isEndNear = to === items.length;
  const notifyEndNear = useEffectEvent(() => onEndNear?.());
  useEffect(() => {
    if (isEndNear) notifyEndNear();
  }, [isEndNear, items]);

  const countPassedCards = (offset: number) => Math.max(0, Math.ceil((offset - 1) / step));
  const scrollProps = useNonBlockingScroll({
    onScroll: ({ nativeEvent }) => setPassedCount(countPassedCards(nativeEvent.contentOffset.x)),
  });
  return (
    <PlainView style={[{ height }, skipWhileOffScreen]}>
      <SheetAwareScrollView
        ref={scroller}
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        {...scrollProps}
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
      <HorizontalScrollArrows
        isAtStart={passedCount === 0}
        isAtEnd={passedCount >= countPassedCards(2 * edge + items.length * step - gap - viewportWidth)}
        onStep={(direction) =>
          scroller.current!.scrollTo({
            x: (passedCount + direction * Math.max(1, Math.floor((viewportWidth - edge) / step))) * step,
          })
        }
      />
    </PlainView>
  );
}

/** Browsers skip the layout and paint of the content until it is near the viewport. */
const skipWhileOffScreen = Platform.OS === 'web' && ({ contentVisibility: 'auto' } as object);
