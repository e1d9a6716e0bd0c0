import { StyleSheet, View } from 'react-native';
import { OmbrelIconButton } from '../buttons/OmbrelIconButton';
import { CirclePill, type CirclePillProps } from '../circles/CirclePill';
import { useUiTexts } from '../OmbrelUiProvider';
import type { PostOverlayTheme } from '../posts/postShapes';
import { colors } from '../theme/colors';
import { OmbrelAppBar } from '../bars/OmbrelAppBar';
import { SortingChip } from '../bars/SortingChip';
import { DefaultSystemBarsStyle, InvertedSystemBarsStyle } from '../bars/SystemBarsStyle';

type Props = {
  /** Should match the post below the bar. */
  overlay: PostOverlayTheme;
  onSettings: () => void;
  /** Shown instead of the circle. */
  sorting?: { label: string; onTap: () => void };
  /** The circle of the visible post. */
  pill?: CirclePillProps;
};

/** The bar on top of a full-screen feed. Shows how the feed is sorted, or the circle of the visible post. */
export function FeedTopBar({ overlay, onSettings, sorting, pill }: Props) {
  const { settingsLabel } = useUiTexts();
  const isLight = overlay === 'light';
  const SystemBars = isLight ? InvertedSystemBarsStyle : DefaultSystemBarsStyle;
  return (
    <SystemBars>
      <OmbrelAppBar
        height={72}
        showBack={false}
        titleView={
          <View style={styles.title}>
            {sorting && <SortingChip {...sorting} overlay={overlay} />}
            {!sorting && pill && <CirclePill {...pill} isBordered={!isLight} />}
          </View>
        }
        actions={[
          <OmbrelIconButton
            key="settings"
            label={settingsLabel}
            style="minimal"
            asset={isLight ? 'assets/images/settings_with_shadow.webp' : 'assets/images/setting.webp'}
            iconColor={isLight ? colors.grey[100] : colors.blueGrey[800]}
            iconSize={24}
            onTap={onSettings}
          />,
        ]}
      />
    </SystemBars>
  );
}

const styles = StyleSheet.create({ title: { alignItems: 'center', maxWidth: '100%' } });
