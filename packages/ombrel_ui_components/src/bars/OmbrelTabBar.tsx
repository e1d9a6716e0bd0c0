import { StyleSheet, View } from 'react-native';
import type { ImageName } from '../assets/images';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { colors } from '../theme/colors';
import { OmbrelTabLabel } from './OmbrelTabLabel';

type Props<Tab extends string> = {
  /** The title of each tab, in the order of the tabs. */
  tabs: Readonly<Record<Tab, string>>;
  icons?: Readonly<Record<Tab, ImageName>>;
  selected: Tab;
  onSelect: (tab: Tab) => void;
  /** Makes the tabs as wide as their titles and aligns them to the left. */
  isCompact?: boolean;
};

export const tabBarHeight = 48;

/** A row of tabs. They have the same width unless `isCompact`. */
export function OmbrelTabBar<Tab extends string>({ tabs, icons, selected, onSelect, isCompact }: Props<Tab>) {
  return (
    <View role="tablist" style={[styles.row, isCompact && styles.compactRow]}>
      {(Object.keys(tabs) as Tab[]).map((tab) => (
        <OmbrelPressable
          key={tab}
          role="tab"
          selected={tab === selected}
          onTap={() => onSelect(tab)}
          style={[
            styles.tab,
            isCompact ? styles.compact : styles.wide,
            tab === selected && (isCompact ? styles.compactSelected : styles.selected),
          ]}
        >
          <OmbrelTabLabel label={tabs[tab]} icon={icons?.[tab]} isSelected={tab === selected} />
        </OmbrelPressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', borderBottomWidth: 1, borderBottomColor: colors.blueGrey[300] },
  compactRow: { paddingHorizontal: 20, gap: 24 },
  tab: {
    alignItems: 'center',
    justifyContent: 'center',
    height: tabBarHeight,
    paddingBottom: 2,
  },
  wide: { flex: 1 },
  compact: { flexShrink: 1 },
  selected: { paddingBottom: 0, borderBottomWidth: 2, borderBottomColor: colors.accent },
  compactSelected: { paddingBottom: 0, borderBottomWidth: 2, borderBottomColor: colors.blueGrey[900] },
});
