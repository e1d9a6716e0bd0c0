import { StyleSheet, View } from 'react-native';
import { FadeOnChange } from '../motion/FadeOnChange';
import { useUiTexts } from '../OmbrelUiProvider';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

/** The number of the visible picture, such as "2 of 5". `page` starts at 0. */
export function OmbrelPageCounter({ page, count }: { page: number; count: number }) {
  const { ofConnector } = useUiTexts();
  return (
    <View style={styles.pill}>
      <FadeOnChange contentKey={page} duration={150}>
        <OmbrelText variant="bold14">{page + 1}</OmbrelText>
      </FadeOnChange>
      <OmbrelText variant="regular14" color={colors.grey[600]}>
        {ofConnector}
      </OmbrelText>
      <OmbrelText variant="bold14" color={colors.grey[600]}>
        {count}
      </OmbrelText>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    minWidth: 70,
    height: 30,
    paddingHorizontal: 10,
    borderRadius: 15,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    backgroundColor: colors.grey[100],
  },
});
