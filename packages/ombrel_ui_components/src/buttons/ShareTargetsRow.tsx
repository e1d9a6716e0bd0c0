import { ScrollView, StyleSheet } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { useUiTexts } from '../OmbrelUiProvider';
import { OmbrelButton } from './OmbrelButton';
import { OmbrelPressable } from './OmbrelPressable';

const targets = [
  ['TikTok', 'assets/images/tiktok_icon.webp'],
  ['Snapchat', 'assets/images/snapchat_icon.webp'],
  ['Instagram', 'assets/images/instagram_icon.webp'],
  ['X', 'assets/images/twitter_icon.webp'],
] as const;

/** Buttons to share a link. All of them open the phone's own share sheet, which lists these apps. */
export function ShareTargetsRow({ onShare }: { onShare: () => void }) {
  const { shareCapitalised } = useUiTexts();
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="always"
      contentContainerStyle={styles.row}
    >
      <OmbrelButton
        title={shareCapitalised}
        leadingIcon="assets/images/share_icon.webp"
        contentColor="#FFFFFF"
        onTap={onShare}
      />
      {targets.map(([name, icon]) => (
        <OmbrelPressable key={name} label={`${shareCapitalised}: ${name}`} hitSlop={2} onTap={onShare}>
          <OmbrelImageAsset name={icon} width={40} height={40} />
        </OmbrelPressable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ row: { alignItems: 'center', gap: 12, padding: 2 } });
