import { StyleSheet } from 'react-native';
import { PlainView } from '../layout/PlainView';
import { useUiTexts } from '../OmbrelUiProvider';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

/** Looks like a `JoinButton`, for rows that are a button themselves. Long lists render faster with it. */
export function JoinLabel({ iJoined }: { iJoined: boolean }) {
  const { join, joinedLabel } = useUiTexts();
  return (
    <PlainView style={[styles.label, iJoined && styles.joined]}>
      <OmbrelText variant="semiBold15" color={iJoined ? colors.red[500] : colors.grey[100]}>
        {iJoined ? joinedLabel : join}
      </OmbrelText>
    </PlainView>
  );
}

const styles = StyleSheet.create({
  label: {
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderWidth: 2,
    borderColor: colors.accent,
    borderRadius: 999,
    backgroundColor: colors.accent,
  },
  joined: { borderColor: colors.red[500], backgroundColor: 'transparent' },
});
