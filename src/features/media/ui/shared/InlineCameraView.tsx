import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { CameraCaptureControls } from '../camera/CameraCaptureControls';
import {
  CameraFlashToggle,
  CameraGalleryButton,
  CameraShutterButton,
  CameraSwitchButton,
} from '../camera/cameraButtons';
import { PageName } from 'ombrel_ui_components/src/bars/PageName';
import { CameraPlaceholder } from 'ombrel_ui_components/src/composer/CameraPlaceholder';
import { centeredText } from 'ombrel_ui_components/src/text/centeredText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { useStrings } from '../../../../localization/strings';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useIsPageFocused } from 'ombrel_ui_components/src/visibility/useIsPageFocused';
import { CameraPreview } from '../../../../core/device/camera/CameraPreview';
import type { PickedMedia } from '../../../../core/files/PickedFile';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStore } from '../../../../core/state/useStore';
import type { CameraCaptureState } from '../../domain/camera/CameraCaptureState';
import {
  CameraAccessPresenter,
  areAllGranted,
  firstRefusedPermission,
} from '../camera/CameraAccessPresenter';
import { VideoRecorder } from '../camera/VideoRecorder';

interface Props {
  /** Created by the page, which hides its own controls while `isRecorderOpen`. */
  camera: CameraCaptureState;
  kind: 'IMAGE' | 'VIDEO';
  onTaken: (media: PickedMedia) => void;
  onGalleryTap?: () => void;
}

/** The camera with its buttons, or the reason why there is none. Leaves the lowest 60 points free for the page. */
export function InlineCameraView({ camera, kind, onTaken, onGalleryTap }: Props) {
  const texts = useStrings();
  const isInFront = useIsPageFocused();
  const [permissions, { openSettings }] = usePresenter(CameraAccessPresenter);
  const refusedPermission = firstRefusedPermission(permissions);
  const { camera: openCamera, isMissing, lens, isTorchOn, isRecorderOpen } = useStore(camera);
  // Ends a recording before the camera unmounts: if it ended later, Android would leave the file behind.
  useLayoutEffect(() => camera.closeRecorder, [camera]);

  const passOnMedia = async (capture: Promise<PickedMedia | null>) => {
    const media = await capture;
    if (media) onTaken(media);
  };
  const lightToggle = openCamera?.hasLight && (
    <CameraFlashToggle isOn={isTorchOn} onTap={camera.toggleTorch} />
  );
  const galleryButton = onGalleryTap && <CameraGalleryButton onTap={onGalleryTap} />;
  if (refusedPermission)
    return (
      <View style={styles.view}>
        <CameraPlaceholder deniedPermission={refusedPermission} onOpenSettings={() => void openSettings()} />
        <View style={styles.gallery}>{galleryButton}</View>
      </View>
    );
  return (
    <View style={styles.view}>
      <PageName>{texts.camera}</PageName>
      {areAllGranted(permissions) && isInFront && (
        <CameraPreview
          lens={lens}
          mode={kind === 'IMAGE' ? 'picture' : 'video'}
          onOpen={camera.onOpened}
          onClose={camera.onClosed}
          onUnavailable={camera.onMissing}
        />
      )}
      {isMissing && (
        <View style={styles.notice}>
          <OmbrelText variant="medium18" color="#FFFFFF" style={centeredText}>
            {texts.noCameraToUse}
          </OmbrelText>
        </View>
      )}
      {isRecorderOpen ? (
        <VideoRecorder camera={camera} onRecord={() => void passOnMedia(camera.startRecording())} />
      ) : (
        <CameraCaptureControls
          corner={galleryButton && lightToggle}
          left={galleryButton ?? lightToggle}
          middle={
            <CameraShutterButton
              label={kind === 'IMAGE' ? texts.takePictureLabel : texts.recordLabel}
              onTap={
                openCamera &&
                (() => void passOnMedia(kind === 'IMAGE' ? camera.capturePicture() : camera.openRecorder()))
              }
            />
          }
          right={
            openCamera && openCamera.lenses.length > 1 && <CameraSwitchButton onTap={camera.switchCamera} />
          }
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  view: { flex: 1, backgroundColor: colors.grey[800] },
  notice: { ...StyleSheet.absoluteFill, justifyContent: 'center', padding: 32, paddingBottom: 120 },
  gallery: { position: 'absolute', left: 24, bottom: 79 },
});
