import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  DefaultSystemBarsStyle,
  InvertedSystemBarsStyle,
} from 'ombrel_ui_components/src/bars/SystemBarsStyle';
import { OmbrelIconButton } from 'ombrel_ui_components/src/buttons/OmbrelIconButton';
import { CirclePill } from 'ombrel_ui_components/src/circles/CirclePill';
import type { PostOverlayTheme } from 'ombrel_ui_components/src/posts/postShapes';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { showFailureToast } from '../../../core/overlays/showFailureToast';
import type { Id } from '../../../core/paging';
import { useStrings } from '../../../localization/strings';
import { joinCircle } from '../../circles/domain/joinCircle';
import { useCircle } from '../../circles/domain/CircleStore';

interface Props {
  /** That of the post in view; none for a post on a profile. */
  circleId?: Id;
  overlay: PostOverlayTheme;
  onBack: () => void;
  /** Left out where there is nothing to choose from. */
  onOptions?: () => void;
}

/** The way back, the circle that a post is from, and what else can be done with it. */
export function PostTopBar({ circleId = '', overlay, onBack, onOptions }: Props) {
  const { backLabel, moreOptionsLabel } = useStrings();
  const circle = useCircle(circleId);
  const { top } = useSafeAreaInsets();
  const isLight = overlay === 'light';
  const iconColor = isLight ? colors.grey[100] : colors.grey[900];
  const SystemBars = isLight ? InvertedSystemBarsStyle : DefaultSystemBarsStyle;
  return (
    <SystemBars>
      <View style={[styles.bar, { paddingTop: top + 4 }]}>
        <OmbrelIconButton
          label={backLabel}
          style="minimal"
          asset="assets/images/back_arrow.webp"
          iconColor={iconColor}
          onTap={onBack}
        />
        <View style={styles.circle}>
          {circle && <CirclePill circle={circle} onJoin={() => void join(circle.id)} isBordered={!isLight} />}
        </View>
        {onOptions ? (
          <OmbrelIconButton
            label={moreOptionsLabel}
            style="minimal"
            asset="assets/images/options.webp"
            iconColor={iconColor}
            onTap={onOptions}
          />
        ) : (
          <View style={styles.nothing} />
        )}
      </View>
    </SystemBars>
  );
}

async function join(circleId: Id) {
  if ('failure' in (await joinCircle(circleId))) void showFailureToast();
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 44,
    paddingHorizontal: 16,
    paddingBottom: 4,
    pointerEvents: 'box-none',
  },
  circle: { flexShrink: 1, pointerEvents: 'box-none' },
  nothing: { width: 22 },
});
