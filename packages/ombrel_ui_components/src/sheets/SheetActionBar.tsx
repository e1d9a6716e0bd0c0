import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import type { SheetChoice } from './ChoiceSheet';
import { IconCaptionAction } from './IconCaptionAction';

/** The actions at the bottom of a sheet, in one or two rows. Actions without an icon are omitted. */
export function SheetActionBar({ actions }: { actions: readonly SheetChoice[] }) {
  // At most four in a row: with five, words would break in some languages.
  const columns = actions.length > 4 ? Math.ceil(actions.length / 2) : actions.length;
  return (
    <View style={styles.bar}>
      {actions.map(
        ({ label, icon, onTap }) =>
          icon && (
            <View key={label} style={{ width: `${100 / columns}%` }}>
              <IconCaptionAction
                image={<OmbrelImageAsset name={icon} width={20} />}
                caption={label}
                onTap={onTap}
              />
            </View>
          ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    rowGap: 12,
    paddingHorizontal: 4,
    paddingVertical: 16,
  },
});
