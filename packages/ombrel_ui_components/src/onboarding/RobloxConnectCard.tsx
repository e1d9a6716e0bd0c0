import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelButton } from '../buttons/OmbrelButton';
import { useIsKeyboardOpen } from '../layout/AboveKeyboard';
import { OmbrelText } from '../text/OmbrelText';
import { useUiTexts } from '../OmbrelUiProvider';
import { colors } from '../theme/colors';

type Props = {
  onSkip: () => void;
  /** The field for the user name. */
  children?: ReactNode;
};

export function RobloxConnectCard({ onSkip, children }: Props) {
  const texts = useUiTexts();
  const isKeyboardOpen = useIsKeyboardOpen();
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <OmbrelImageAsset name="assets/images/roblox_title.webp" width={194} />
        <OmbrelText variant="bold22" role="heading">
          {texts.connectAccountAction}
        </OmbrelText>
        <OmbrelText variant="regular16" style={styles.centered}>
          {texts.enterRobloxUsernameTo}
          <OmbrelText variant="bold16">{texts.getRewardsHighlight}</OmbrelText>
          {texts.andMore}
        </OmbrelText>
      </View>
      {children && <View>{children}</View>}
      {/* Above an open keyboard there is only room for the user name. */}
      {!isKeyboardOpen && (
        <View style={styles.hint}>
          <OmbrelText variant="semiBold16">{texts.noRobloxQuestion}</OmbrelText>
          <OmbrelText variant="regular14" color={colors.grey[700]}>
            {texts.noRobloxHint}
          </OmbrelText>
          <OmbrelButton
            title={texts.skipCapitalized}
            backgroundColor={colors.blueGrey[400]}
            contentColor={colors.blueGrey[800]}
            wide
            onTap={onSkip}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 24, padding: 16, backgroundColor: '#F7F7FC' },
  head: { alignItems: 'center', gap: 12 },
  centered: { textAlign: 'center' },
  hint: { gap: 12, padding: 16, borderRadius: 16, backgroundColor: '#EDEEF5' },
});
