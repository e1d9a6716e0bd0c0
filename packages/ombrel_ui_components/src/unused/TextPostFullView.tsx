import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { TextContent } from '../posts/postShapes';
import { TextPostCard } from '../posts/TextPostCard';

type Props = {
  content: TextContent;
  header?: ReactNode;
  /** Should show one of the two texts in full length. */
  onExpand?: (text: string) => void;
  onDoubleTap?: () => void;
  /** Shows only `content.text`, on a card that fills the height, and hides `content.more`. */
  isExpanded?: boolean;
  /** Comments and actions below the text. They get the remaining height. */
  children?: ReactNode;
};

/** A full-screen text post. */
export function TextPostFullView(props: Props) {
  const { content, header, onExpand, onDoubleTap, isExpanded = false, children } = props;
  const { text, more, color } = content;
  const { height } = useWindowDimensions();
  const hasMore = more !== '' && !isExpanded;
  return (
    <View style={styles.page}>
      <View
        style={[
          styles.cards,
          { minHeight: Math.min(hasMore ? 340 : 240, height / 3) },
          isExpanded && styles.fillsHeight,
        ]}
      >
        <TextPostCard
          text={text}
          color={color}
          header={header}
          fillsHeight={isExpanded}
          onExpand={onExpand && (() => onExpand(text))}
          onDoubleTap={onDoubleTap}
        />
        {hasMore && <TextPostCard text={more} color={color} onExpand={onExpand && (() => onExpand(more))} />}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: 8 },
  cards: { flexShrink: 1, paddingHorizontal: 16, gap: 12 },
  fillsHeight: { flex: 1 },
});
