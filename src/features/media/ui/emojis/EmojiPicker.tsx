import type { FlashListRef } from '@shopify/flash-list';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { gridKeys } from 'ombrel_ui_components/src/focus/gridKeys';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { FlashList } from 'ombrel_ui_components/src/lists/FlashList';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { splitIntoGroups } from '../../../../core/splitIntoGroups';
import { useStrings } from '../../../../localization/strings';
import { emojis } from './emojis';
import { getRecentEmojis } from './recentEmojis';

const columnCount = 7;
const rowHeight = 48;
/** All visible rows in one batch: the list measures each batch before it renders the next. */
const overrideProps = { initialDrawBatchSize: 5 };

/** A row of emojis. An empty row shows that the user has no recent ones. */
type Row = readonly string[];

const categories = Object.values(emojis).map((list) => splitIntoGroups(columnCount, list.split(/\s/)));

interface Props {
  chosen: string;
  onPick: (emoji: string) => void;
}

/** All emojis, the recent ones first, with a button to jump to each category. */
export function EmojiPicker({ chosen, onPick }: Props) {
  // Not updated while the picker is open, or the rows would move under the finger.
  const [recent] = useState(() => splitIntoGroups(columnCount, getRecentEmojis()));
  const sections = [recent.length > 0 ? recent : [[]], ...categories];
  const list = useRef<FlashListRef<Row>>(null);
  const { bottom } = useSafeAreaInsets();
  const { noRecents } = useStrings();
  const jumpTo = (section: number) => {
    const index = sections.slice(0, section).reduce((sum, rows) => sum + rows.length, 0);
    void list.current?.scrollToIndex({ index, animated: false });
  };
  return (
    <View style={styles.picker}>
      <View style={styles.categories}>
        {['🕘', ...categories.map((rows) => rows[0]![0]!)].map((categoryEmoji, section) => (
          <OmbrelPressable key={categoryEmoji} onTap={() => jumpTo(section)} style={styles.category}>
            <OmbrelText variant="regular18">{categoryEmoji}</OmbrelText>
          </OmbrelPressable>
        ))}
      </View>
      <View {...gridKeys} style={styles.grid}>
        <FlashList
          ref={list}
          data={sections.flat()}
          keyExtractor={(_, index) => String(index)}
          drawDistance={rowHeight * 2}
          overrideProps={overrideProps}
          getItemType={(row) => (row.length === 0 ? 'none' : 'row')}
          contentContainerStyle={{ paddingBottom: bottom }}
          renderItem={({ item }) =>
            item.length === 0 ? (
              <OmbrelText variant="regular18" color={colors.grey[600]} style={styles.noRecents}>
                {noRecents}
              </OmbrelText>
            ) : (
              <EmojiRow row={item} chosen={chosen} onPick={onPick} />
            )
          }
        />
      </View>
    </View>
  );
}

function EmojiRow({ row, chosen, onPick }: Props & { row: Row }) {
  return (
    <View style={styles.row}>
      {row.map((emoji, column) => (
        <OmbrelPressable
          key={column}
          selected={emoji === chosen}
          onTap={() => onPick(emoji)}
          style={styles.cell}
        >
          <OmbrelText variant="regular18" style={styles.emoji}>
            {emoji}
          </OmbrelText>
        </OmbrelPressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  picker: { flex: 1, backgroundColor: colors.blueGrey[200] },
  categories: { ...readingColumn, flexDirection: 'row' },
  category: { flex: 1, height: 44, alignItems: 'center', justifyContent: 'center' },
  grid: { flex: 1 },
  noRecents: { height: rowHeight, lineHeight: rowHeight, textAlign: 'center' },
  row: { ...readingColumn, flexDirection: 'row', height: rowHeight },
  cell: { width: `${100 / columnCount}%`, alignItems: 'center', justifyContent: 'center' },
  emoji: { fontSize: 32, lineHeight: 44 },
});
