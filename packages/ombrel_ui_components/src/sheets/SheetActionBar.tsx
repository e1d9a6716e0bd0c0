import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import type { SheetChoice } from './ChoiceSheet';
import { IconCaptionAction } from './IconCaptionAction';

/** A row of actions at the foot of a sheet. One without an icon has no place in it. */
export function SheetActionBar({ actions }: { actions: readonly SheetChoice[] }) {
  return (
    <View style={styles.row}>
      {actions.map(
        ({ label, icon, onTap }) =>
          icon && (
            <IconCaptionAction
              key={label}
              image={<OmbrelImageAsset name={icon} width={20} />}
              caption={label}
              isSmall={actions.length > 4}
              onTap={onTap}
            />
          ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-around', gap: 4, padding: 16 },
});
