import { StyleSheet, View } from 'react-native';
import type { ImageName } from '../assets/images';
import { OmbrelTextButton } from '../buttons/OmbrelTextButton';
import { OmbrelChip } from '../inputs/OmbrelChip';
import type { OmbrelOption } from '../inputs/OmbrelOptionList';
import { useUiTexts } from '../OmbrelUiProvider';
import { colors } from '../theme/colors';
import { SheetBody } from './SheetBody';
import { SheetText } from './SheetText';

type Props<Id extends string> = {
  title: string;
  options: readonly (OmbrelOption<Id> & { icon?: ImageName })[];
  selectedId?: Id;
  onSelect: (id: Id) => void;
  onCancel: () => void;
};

/** A sheet to select one of several values, such as the sort order of a list. */
export function OptionListSheet<Id extends string>(props: Props<Id>) {
  const { title, options, selectedId, onSelect, onCancel } = props;
  const { cancel } = useUiTexts();
  return (
    <View style={styles.sheet}>
      <View style={styles.title}>
        <SheetText title={title} />
      </View>
      <SheetBody>
        <View role="radiogroup" aria-label={title}>
          {options.map(({ id, label, icon }) => (
            <OmbrelChip
              key={id}
              label={label}
              icon={icon}
              isSelected={id === selectedId}
              onTap={() => onSelect(id)}
            />
          ))}
        </View>
      </SheetBody>
      <View style={styles.line} />
      <OmbrelTextButton title={cancel} onTap={onCancel} />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flexShrink: 1, paddingHorizontal: 8, paddingVertical: 12 },
  title: { padding: 12 },
  line: {
    height: 1,
    marginTop: 16,
    marginBottom: 4,
    marginHorizontal: -8,
    backgroundColor: colors.blueGrey[300],
  },
});
