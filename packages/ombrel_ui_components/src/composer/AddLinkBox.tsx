import { StyleSheet, useWindowDimensions } from 'react-native';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { useUiTexts } from '../OmbrelUiProvider';
import { centeredText } from '../text/centeredText';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

/** Invites the user to paste a copied link. */
export function AddLinkBox({ onTap }: { onTap: () => void }) {
  const { tapToPasteLink } = useUiTexts();
  const { height } = useWindowDimensions();
  return (
    <OmbrelPressable onTap={onTap} style={[styles.box, { minHeight: height / 5.55 }]}>
      <OmbrelText variant="regular16" color={colors.grey[600]} style={centeredText}>
        {tapToPasteLink}
      </OmbrelText>
    </OmbrelPressable>
  );
}

const styles = StyleSheet.create({
  box: {
    marginHorizontal: 24,
    marginVertical: 8,
    padding: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 16,
    borderColor: colors.grey[500],
  },
});
