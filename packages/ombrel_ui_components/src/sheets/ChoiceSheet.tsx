import { StyleSheet, View } from 'react-native';
import type { ImageName } from '../assets/images';
import { OmbrelButton } from '../buttons/OmbrelButton';
import { OmbrelTextButton } from '../buttons/OmbrelTextButton';
import { useUiTexts } from '../OmbrelUiProvider';
import { colors } from '../theme/colors';
import { SheetBody } from './SheetBody';
import { SheetText } from './SheetText';

export type SheetChoice = {
  label: string;
  onTap: () => void;
  icon?: ImageName;
  /** For a choice that can't be undone. */
  isDestructive?: boolean;
};

type Props = { choices: readonly SheetChoice[]; onCancel: () => void; title?: string; subtitle?: string };

/** A sheet with a few actions to choose from. */
export function ChoiceSheet({ choices, onCancel, title, subtitle }: Props) {
  const { cancel } = useUiTexts();
  return (
    <View style={styles.sheet}>
      <SheetText title={title} text={subtitle} />
      <SheetBody gap={8}>
        {choices.map(({ label, icon, isDestructive, onTap }) => (
          <OmbrelButton
            key={label}
            title={label}
            leadingIcon={icon}
            wide
            backgroundColor={isDestructive ? colors.red[600] : 'transparent'}
            contentColor={isDestructive ? colors.grey[100] : colors.blueGrey[600]}
            titleStyle={styles.label}
            onTap={onTap}
          />
        ))}
      </SheetBody>
      <OmbrelTextButton title={cancel} onTap={onCancel} />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flexShrink: 1, padding: 20, paddingBottom: 12, gap: 16 },
  label: { fontWeight: '400' },
});
