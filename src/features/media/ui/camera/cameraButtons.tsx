import { StyleSheet, View } from 'react-native';
import type { ImageName } from 'ombrel_ui_components/src/assets/images';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelIconButton } from 'ombrel_ui_components/src/buttons/OmbrelIconButton';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { useStrings } from '../../../../localization/strings';
import { colors } from 'ombrel_ui_components/src/theme/colors';

/** Without `onTap`, the button is disabled: the camera isn't ready. */
type Props = { onTap?: () => void };

/** Takes a picture, or starts or resumes a recording. */
export function CameraShutterButton({ label, onTap }: Props & { label: string }) {
  return (
    <OmbrelPressable label={label} onTap={onTap} style={[styles.ring, !onTap && styles.off]}>
      <View style={styles.disc} />
    </OmbrelPressable>
  );
}

export function CameraPauseButton({ onTap }: Props) {
  const { pauseLabel } = useStrings();
  return (
    <OmbrelPressable label={pauseLabel} onTap={onTap} style={styles.ring}>
      <OmbrelImageAsset name="assets/images/pause.webp" width={34} height={34} color={colors.grey[100]} />
    </OmbrelPressable>
  );
}

type IconProps = Props & { label: string; asset: ImageName; backgroundColor?: string };

const CameraIconButton = ({ backgroundColor = `${colors.grey[900]}80`, ...props }: IconProps) => (
  <View style={!props.onTap && styles.off}>
    <OmbrelIconButton {...props} style="blurred" backgroundColor={backgroundColor} />
  </View>
);

export function CameraFlashToggle({
  isOn,
  asset = 'assets/images/lightning.webp',
  onTap,
}: Props & { isOn: boolean; asset?: ImageName }) {
  const { lightOnLabel, lightOffLabel } = useStrings();
  return <CameraIconButton label={isOn ? lightOffLabel : lightOnLabel} asset={asset} onTap={onTap} />;
}

export function CameraGalleryButton({ onTap }: Props) {
  const { gallery } = useStrings();
  return <CameraIconButton label={gallery} asset="assets/images/image.webp" onTap={onTap} />;
}

/** Ends the recording and continues with the video. */
export function CameraForwardButton({ onTap }: Props) {
  const { finishRecordingLabel } = useStrings();
  return (
    <CameraIconButton
      label={finishRecordingLabel}
      asset="assets/images/arrow_right_three.webp"
      backgroundColor={colors.accent}
      onTap={onTap}
    />
  );
}

export function CameraSwitchButton({ onTap }: Props) {
  const { switchCameraLabel } = useStrings();
  return (
    <CameraIconButton label={switchCameraLabel} asset="assets/images/switch_camera.webp" onTap={onTap} />
  );
}

const styles = StyleSheet.create({
  ring: {
    width: 78,
    height: 78,
    padding: 10,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 39,
    backgroundColor: `${colors.grey[100]}3B`,
  },
  disc: { width: 58, height: 58, borderRadius: 29, backgroundColor: colors.grey[100] },
  off: { opacity: 0.4 },
});
