import { StyleSheet, View } from 'react-native';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { colors } from '../theme/colors';
import { OmbrelTabLabel } from './OmbrelTabLabel';

type Props<Tab extends string> = {
  /** What each is called, in their order. */
  tabs: Readonly<Record<Tab, string>>;
  selected: Tab;
  onSelect: (tab: Tab) => void;
};

/** Tabs of equal width over the pages that they turn to. */
export function OmbrelTabBar<Tab extends string>({ tabs, selected, onSelect }: Props<Tab>) {
  return (
    <View role="tablist" style={styles.row}>
      {(Object.keys(tabs) as Tab[]).map((tab) => (
        <OmbrelPressable
          key={tab}
          role="tab"
          selected={tab === selected}
          onTap={() => onSelect(tab)}
          style={[styles.tab, tab === selected && styles.selected]}
        >
          <OmbrelTabLabel label={tabs[tab]} isSelected={tab === selected} />
        </OmbrelPressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', borderBottomWidth: 1, borderBottomColor: colors.blueGrey[300] },
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    height: 48,
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  selected: { borderBottomColor: colors.blue[500] },
});
