import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { inert } from '../focus/inert';
import { OmbrelPageDots } from './OmbrelPageDots';
import { colors } from '../theme/colors';

type Props = { pages: readonly ReactNode[]; onPageChanged?: (page: number) => void };

/** A card with pages to swipe through, and a dot for each page above it. */
export function OmbrelPageCarousel({ pages, onPageChanged }: Props) {
  const [page, setPage] = useState(0);
  const [width, setWidth] = useState(0);
  const changePage = (next: number) => {
    if (next === page) return;
    setPage(next);
    onPageChanged?.(next);
  };
  return (
    <View style={styles.container}>
      <View style={styles.dots}>
        <OmbrelPageDots count={pages.length} page={page} />
      </View>
      <View style={styles.card} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        <ScrollView
          horizontal
          pagingEnabled
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => changePage(Math.round(nativeEvent.contentOffset.x / width))}
        >
          {pages.map((content, index) => (
            <View key={index} {...inert(index !== page)} style={[styles.page, { width }]}>
              {content}
            </View>
          ))}
        </ScrollView>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, gap: 24 },
  dots: { alignSelf: 'center' },
  card: {
    flex: 1,
    paddingVertical: 25,
    borderTopLeftRadius: 25,
    borderTopRightRadius: 25,
    backgroundColor: colors.grey[100],
  },
  page: { flexGrow: 1, paddingHorizontal: 25 },
});
