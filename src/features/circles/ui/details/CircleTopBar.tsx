import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ShrinkingView } from 'ombrel_ui_components/src/shrinking/ShrinkingHeader';
import {
  barHeight,
  HeaderIconButton,
  HeaderRefreshButton,
  ShrinkingTopBar,
} from 'ombrel_ui_components/src/shrinking/ShrinkingTopBar';
import { useStrings } from '../../../../localization/strings';
import type { Circle } from '../../domain/circle';
import { maySeeSettings } from '../../domain/circleRights';
import { CircleCover } from './CircleCover';
import type { CircleDetailsPresenter } from './CircleDetailsPresenter';

export const coverHeight = 80;

/** The distance between the name in the full header and its place in the bar, where it fades in. */
const nameOffset = { x: 32, y: coverHeight - barHeight / 2 + 24 };

export function CircleTopBar({ circle, presenter }: { circle: Circle; presenter: CircleDetailsPresenter }) {
  const { share, circleSettingsTitle, moreOptionsLabel } = useStrings();
  const { top } = useSafeAreaInsets();
  return (
    <>
      <ShrinkingView y={[0, barHeight - coverHeight]} style={{ ...styles.cover, height: top + coverHeight }}>
        <CircleCover url={circle.coverImageFile} />
      </ShrinkingView>
      <ShrinkingTopBar
        name={circle.name}
        isVerified={circle.isVerified}
        nameOffset={nameOffset}
        top={top}
        onBack={presenter.closePage}
        onNameTap={presenter.openInfo}
      >
        <HeaderRefreshButton />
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
      </ShrinkingTopBar>
    </>
  );
}

const styles = StyleSheet.create({
  cover: { position: 'absolute', top: 0, left: 0, right: 0, overflow: 'hidden' },
});
