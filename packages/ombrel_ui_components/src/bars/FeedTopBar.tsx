import { StyleSheet, View } from 'react-native';
import { OmbrelIconButton } from '../buttons/OmbrelIconButton';
import { CirclePill, type CirclePillProps } from '../circles/CirclePill';
import { useUiTexts } from '../OmbrelUiProvider';
import type { PostOverlayTheme } from '../posts/postShapes';
import { colors } from '../theme/colors';
import { OmbrelAppBar } from './OmbrelAppBar';
import { SortingChip } from './SortingChip';
import { DefaultSystemBarsStyle, InvertedSystemBarsStyle } from './SystemBarsStyle';

type Props = {
  /** Suits the post below it. */
  overlay: PostOverlayTheme;
  onSettings: () => void;
  /** Comes before the circle. */
  sorting?: { label: string; onTap: () => void };
  /** The circle of the post on the screen. */
  pill?: CirclePillProps;
};

/** Lies over a feed that fills the screen: how it is sorted, or which circle the post is from. */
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
