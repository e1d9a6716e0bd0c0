/*
 * Renders the bottom bar and reports taps and swipes to its parent. It keeps no selection of its
 * own, so the highlight moves only when the parent passes another `selectedItem`. Each item
 * becomes a cell, which is either the add button or a tab whose text key and icons come from a
 * table. Swipes go through `findAdjacentTab` and so only report items with a page.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import type { ImageName } from '../assets/images';
import { OmbrelNavBadge } from './OmbrelNavBadge';
import { findAdjacentTab, type MainTab, type OmbrelNavItem } from './OmbrelNavItem';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { OmbrelSwipeDetector } from '../gestures/OmbrelSwipeDetector';
import { readingColumn } from '../layout/readingColumn';
import { OmbrelText } from '../text/OmbrelText';
import { useUiTexts } from '../OmbrelUiProvider';
import { colors } from '../theme/colors';

type Props = {
  items: readonly OmbrelNavItem[];
  selectedItem: OmbrelNavItem;
  /**
   * Also receives "add", and the selected tab if it is tapped again.
   */
  onItemTap: (item: OmbrelNavItem) => void;
  onItemSwipe: (tab: MainTab) => void;
  unreadChatsCount: number;
  unreadNotificationsCount: number;
};

/** The bar at the bottom of the main page. A swipe over it moves to the next tab. */
export function OmbrelNavigationBar(props: Props) {
  const { items, selectedItem, onItemTap, onItemSwipe, unreadChatsCount, unreadNotificationsCount } = props;
  const { bottom } = useSafeAreaInsets();
  // A swipe to the left asks for the tab on the right, as if the pages were dragged along. With
  // feed, discover, add, chat and notifications, a left swipe on discover reports chat. At the
  // last tab there is no neighbor, and the swipe does nothing.
  const swipe = (step: -1 | 1) => () => {
    const tab = findAdjacentTab(items, selectedItem, step);
    if (tab) onItemSwipe(tab);
  };
  // The keys equal the item names, so a cell's count can be looked up by its item. A count for
  // another tab needs a key here and a place in the condition below, which passes 0 for the rest.
  const unread = { chat: unreadChatsCount, notifications: unreadNotificationsCount };
  return (
    <OmbrelSwipeDetector onSwipeLeft={swipe(1)} onSwipeRight={swipe(-1)}>
      <View style={[styles.bar, { paddingBottom: bottom }]}>
        <View role="tablist" style={styles.tabs}>
          {items.map((item) => (
            <Cell
              key={item}
              item={item}
              selected={item === selectedItem}
              unread={item === 'chat' || item === 'notifications' ? unread[item] : 0}
              onTap={() => onItemTap(item)}
            />
          ))}
        </View>
      </View>
    </OmbrelSwipeDetector>
  );
}

type CellProps = { item: OmbrelNavItem; selected: boolean; unread: number; onTap: () => void };

function Cell({ item, selected, unread, onTap }: CellProps) {
  const texts = useUiTexts();
  // Has to come before the lookup in `tabs`, which has no entry for "add". This return also
  // narrows `item` to the tabs for the compiler. The button lacks the tab role and a selected
  // state, because "add" has no page that could be selected.
  if (item === 'add') {
    return (
      <OmbrelPressable label={texts.addPostLabel} onTap={onTap} style={styles.tab}>
        <OmbrelImageAsset name="assets/images/plus_post_icon.webp" width={42} height={28} fit="fill" />
      </OmbrelPressable>
    );
  }
  const { label, outlined, filled } = tabs[item];
  const tint = selected ? colors.blue[600] : colors.blueGrey[600];
  // Serves as the visible text and as the start of the screen reader label, which adds the unread
  // count after a comma if there is one.
  const name = texts[label];
  return (
    <OmbrelPressable
      role="tab"
      selected={selected}
      label={unread > 0 ? `${name}, ${texts.unreadCountLabel(unread)}` : name}
      onTap={onTap}
      style={styles.tab}
    >
      <View style={styles.icon}>
        <OmbrelImageAsset name={selected ? filled : outlined} color={tint} />
        {unread > 0 && <OmbrelNavBadge count={unread} style={styles.badge} />}
      </View>
      <OmbrelText variant="medium12" color={tint} numberOfLines={1} style={styles.label}>
        {name}
      </OmbrelText>
    </OmbrelPressable>
  );
}

/**
 * `label` is a key of the UI texts and not the text itself, so the wording comes from the
 * provider.
 */
type TabLook = {
  label: 'home' | 'navDiscover' | 'chatLabel' | 'navInbox';
  outlined: ImageName;
  filled: ImageName;
};

/**
 * Because the record covers `MainTab`, a new item in `navItems` doesn't compile until it has a
 * look here.
 */
const tabs: Record<MainTab, TabLook> = {
  feed: {
    label: 'home',
    outlined: 'assets/images/home_outlined_icon.webp',
    filled: 'assets/images/home_filled_icon.webp',
  },
  discover: {
    label: 'navDiscover',
    outlined: 'assets/images/discover_outlined_icon.webp',
    filled: 'assets/images/discover_filled_icon.webp',
  },
  chat: {
    label: 'chatLabel',
    outlined: 'assets/images/chat_outlined_icon.webp',
    filled: 'assets/images/chat_filled_icon.webp',
  },
  notifications: {
    label: 'navInbox',
    outlined: 'assets/images/notifications_outlined_icon.webp',
    filled: 'assets/images/notifications_filled_icon.webp',
  },
};

/**
 * The badge is pinned to the corner of the padded box around the icon, not to the image. A smaller
 * padding would therefore move it further over the icon.
 */
const styles = StyleSheet.create({
  bar: { backgroundColor: colors.grey[100] },
  tabs: { flexDirection: 'row', paddingHorizontal: 8, ...readingColumn },
  // The tabs fill the row, so that a tap between two icons hits one of them.
  tab: { flex: 1, height: 64, alignItems: 'center', justifyContent: 'center' },
  icon: { padding: 7 },
  badge: { position: 'absolute', top: 0, right: 0 },
  label: { fontSize: 9, lineHeight: 10.8, marginTop: 2 },
});
