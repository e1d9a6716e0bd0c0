import { StyleSheet, View } from 'react-native';
import type { ImageName } from '../assets/images';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelIconButton } from '../buttons/OmbrelIconButton';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { useUiTexts } from '../OmbrelUiProvider';
import { colors } from '../theme/colors';

/** Without `onTap` it is off: the camera isn't ready. */
type Props = { onTap?: () => void };

/** Takes a picture, begins a film or goes on with it. */
export function CameraShutterButton({ label, onTap }: Props & { label: string }) {
  return (
    <OmbrelPressable label={label} onTap={onTap} style={[styles.ring, !onTap && styles.off]}>
      <View style={styles.disc} />
    </OmbrelPressable>
  );
}

export function CameraPauseButton({ onTap }: Props) {
  const { pauseLabel } = useUiTexts();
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

export function CameraFlashToggle({ isOn, onTap }: Props & { isOn: boolean }) {
  const { lightOnLabel, lightOffLabel } = useUiTexts();
  return (
    <CameraIconButton
      label={isOn ? lightOffLabel : lightOnLabel}
      asset={isOn ? 'assets/images/lightning.webp' : 'assets/images/lightning_off.webp'}
      onTap={onTap}
    />
  );
}

export function CameraGalleryButton({ onTap }: Props) {
  const { galleryLabel } = useUiTexts();
  return <CameraIconButton label={galleryLabel} asset="assets/images/image.webp" onTap={onTap} />;
}

/** Ends a film and goes on with it. */
export function CameraForwardButton({ onTap }: Props) {
  const { finishRecordingLabel } = useUiTexts();
  return (
    <CameraIconButton
      label={finishRecordingLabel}
      asset="assets/images/arrow_right_three.webp"
      backgroundColor={colors.blue[500]}
      onTap={onTap}
    />
  );
}

export function CameraSwitchButton({ onTap }: Props) {
  const { switchCameraLabel } = useUiTexts();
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
