import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelIconButton } from 'ombrel_ui_components/src/buttons/OmbrelIconButton';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { RefreshButton } from 'ombrel_ui_components/src/lists/RefreshButton';
import { ShrinkingView } from 'ombrel_ui_components/src/shrinking/ShrinkingHeader';
import { VerifiedMark } from 'ombrel_ui_components/src/signs/VerifiedMark';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { strongTextShadow } from 'ombrel_ui_components/src/theme/textShadows';
import { useStrings } from '../../../../localization/strings';
import type { Circle } from '../../domain/circle';
import { maySeeSettings } from '../../domain/circleRights';
import { CircleCover } from './CircleCover';
import type { CircleDetailsPresenter } from './CircleDetailsPresenter';

/** Below the phone's own status bar. */
export const barHeight = 50;
export const coverHeight = 80;

/** From where the name stands in the whole header to its place in the bar, where it comes into sight. */
const wayOfName = { x: 32, y: coverHeight - barHeight / 2 + 24 };

export function CircleTopBar({ circle, presenter }: { circle: Circle; presenter: CircleDetailsPresenter }) {
  const { backLabel, share, circleSettingsTitle, moreOptionsLabel } = useStrings();
  const { top } = useSafeAreaInsets();
  return (
    <>
      <ShrinkingView y={[0, barHeight - coverHeight]} style={{ ...styles.cover, height: top + coverHeight }}>
        <CircleCover url={circle.coverImageFile} />
      </ShrinkingView>
      <View style={[styles.bar, { marginTop: top }]}>
        <HeaderIconButton
          label={backLabel}
          asset="assets/images/arrow_back_full.webp"
          onTap={presenter.closePage}
        />
        <View style={styles.title}>
          <ShrinkingView x={[wayOfName.x, 0]} y={[wayOfName.y, 0]}>
            <OmbrelPressable skipped onTap={presenter.openInfo} style={styles.name}>
              <OmbrelText
                variant="medium18"
                color="#FFFFFF"
                numberOfLines={1}
                style={[styles.shrinks, strongTextShadow]}
              >
                {circle.name}
              </OmbrelText>
              {circle.isVerified && <VerifiedMark size={18} />}
            </OmbrelPressable>
          </ShrinkingView>
        </View>
        <RefreshButton color="#FFFFFF" />
        <HeaderIconButton
          label={share}
          asset="assets/images/share_circle_icon.webp"
          onTap={() => void presenter.share()}
        />
        {maySeeSettings(circle) && (
          <HeaderIconButton
            label={circleSettingsTitle}
            asset="assets/images/setting.webp"
            onTap={presenter.openSettings}
          />
        )}
        <HeaderIconButton
          label={moreOptionsLabel}
          asset="assets/images/circle_details_top_bar_more.webp"
          onTap={presenter.showMore}
        />
      </View>
    </>
  );
}

/** On a disc as long as the picture behind it is sharp. */
function HeaderIconButton(props: Pick<ComponentProps<typeof OmbrelIconButton>, 'label' | 'asset' | 'onTap'>) {
  return (
    <View>
      <ShrinkingView opacity={[1, 0]} style={styles.disc} />
      <OmbrelIconButton {...props} size={36} iconSize={20} />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { position: 'absolute', top: 0, left: 0, right: 0, overflow: 'hidden' },
  bar: {
    height: barHeight,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 12,
    pointerEvents: 'box-none',
  },
  title: {
    flex: 1,
    alignSelf: 'stretch',
    justifyContent: 'center',
    overflow: 'hidden',
    marginLeft: 4,
    pointerEvents: 'box-none',
  },
  name: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', maxWidth: '100%', gap: 4 },
  shrinks: { flexShrink: 1 },
  disc: { ...StyleSheet.absoluteFill, borderRadius: 18, backgroundColor: '#00000080' },
});
