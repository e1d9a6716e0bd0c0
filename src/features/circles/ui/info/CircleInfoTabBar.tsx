import { StyleSheet, View } from 'react-native';
import { OmbrelTabLabel } from 'ombrel_ui_components/src/bars/OmbrelTabLabel';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import { circleInfoTabs } from './CircleInfoPresenter';

type Tab = (typeof circleInfoTabs)[number];

export function CircleInfoTabBar({ selected, onSelect }: { selected: Tab; onSelect: (tab: Tab) => void }) {
  const { rulesTab, membersCapitalized } = useStrings();
  const labels = { rules: rulesTab, members: membersCapitalized };
  return (
    <View role="tablist" style={styles.row}>
      {circleInfoTabs.map((tab) => (
        <OmbrelPressable
          key={tab}
          role="tab"
          selected={tab === selected}
          onTap={() => onSelect(tab)}
          style={[styles.tab, tab === selected && styles.selected]}
        >
          <OmbrelTabLabel label={labels[tab]} isSelected={tab === selected} />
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
