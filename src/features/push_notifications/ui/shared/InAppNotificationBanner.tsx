import { StyleSheet, useWindowDimensions } from 'react-native';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';

export function InAppNotificationBanner({ message, onTap }: { message: string; onTap: () => void }) {
  const { width } = useWindowDimensions();
  return (
    <OmbrelPressable onTap={onTap} style={[styles.banner, { width: Math.min(width - 48, 480) }]}>
      <OmbrelText variant="regular16" color={colors.grey[900]} numberOfLines={2}>
        {message}
      </OmbrelText>
    </OmbrelPressable>
  );
}

const styles = StyleSheet.create({
  banner: {
    marginTop: 8,
    paddingHorizontal: 20,
    paddingVertical: 16,
    borderRadius: 16,
    backgroundColor: '#FFFFFF',
    // The soft shadow alone doesn't separate the banner from a white page.
    borderWidth: 1,
    borderColor: colors.grey[300],
    boxShadow: '0px 10px 20px 0px #0000000D',
  },
});
