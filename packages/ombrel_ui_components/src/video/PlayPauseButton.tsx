import { StyleSheet, View } from 'react-native';
import { AnimatedView } from '../motion/AnimatedView';
import { transition } from '../motion/transition';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { useUiTexts } from '../OmbrelUiProvider';

type Props = {
  isPlaying: boolean;
  /** The video is at its end: the next tap plays it again. */
  ended?: boolean;
  visible?: boolean;
  background?: string;
  iconColor?: string;
  onTap: () => void;
};

const ICON_SIZE = 32;

/** The dark round button over a video. */
export function PlayPauseButton(props: Props) {
  const { isPlaying, ended = false, visible = true, onTap } = props;
  const { background = '#0000008A', iconColor = '#FFFFFF' } = props;
  const texts = useUiTexts();
  const label = isPlaying ? texts.pauseLabel : ended ? texts.replayLabel : texts.playLabel;
  return (
    <AnimatedView
      style={[opacityTransition, { opacity: visible ? 1 : 0 }, !visible && styles.ignoresTouches]}
    >
      <OmbrelPressable label={label} onTap={onTap} style={[styles.disc, { backgroundColor: background }]}>
        {ended && !isPlaying ? (
          <OmbrelImageAsset name="assets/images/replay.webp" width={ICON_SIZE} color={iconColor} />
        ) : (
          <PlayPauseSign isPlaying={isPlaying} color={iconColor} />
        )}
      </OmbrelPressable>
    </AnimatedView>
  );
}

/** Shows what a tap does, with a rotation between the "play" and "pause" icons. */
function PlayPauseSign({ isPlaying, color }: { isPlaying: boolean; color: string }) {
  const getIconStyle = (isShown: boolean) => ({
    opacity: isShown ? 1 : 0,
    transform: [{ rotate: isShown ? '0deg' : '90deg' }, { scale: isShown ? 1 : 0.6 }],
  });
  return (
    <View style={{ width: ICON_SIZE, height: ICON_SIZE }}>
      <AnimatedView style={[StyleSheet.absoluteFill, iconTransition, getIconStyle(!isPlaying)]}>
        <OmbrelImageAsset name="assets/images/play.webp" width={ICON_SIZE} color={color} />
      </AnimatedView>
      <AnimatedView style={[StyleSheet.absoluteFill, iconTransition, getIconStyle(isPlaying)]}>
        <OmbrelImageAsset name="assets/images/pause.webp" width={ICON_SIZE} color={color} />
      </AnimatedView>
    </View>
  );
}

const opacityTransition = transition('opacity', 300, 'linear');
const iconTransition = transition(['opacity', 'transform'], 200);

const styles = StyleSheet.create({
  disc: { padding: 12, borderRadius: 28 },
  ignoresTouches: { pointerEvents: 'none' },
});
