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
import { CameraAccessPresenter, isGiven, firstRefusedPermission } from '../camera/CameraAccessPresenter';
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
  const [access, { openSettings }] = usePresenter(CameraAccessPresenter);
  const refused = firstRefusedPermission(access);
  const { camera: open, isMissing, lens, isTorchOn, isRecorderOpen } = useStore(camera);
  // Ends a recording before the camera unmounts: if it ended later, Android would leave the file behind.
  useLayoutEffect(() => camera.closeRecorder, [camera]);

  const take = async (taking: Promise<PickedMedia | null>) => {
    const taken = await taking;
    if (taken) onTaken(taken);
  };
  const light = open?.hasLight && <CameraFlashToggle isOn={isTorchOn} onTap={camera.toggleTorch} />;
  const gallery = onGalleryTap && <CameraGalleryButton onTap={onGalleryTap} />;
  if (refused)
    return (
      <View style={styles.view}>
        <CameraPlaceholder deniedPermission={refused} onOpenSettings={() => void openSettings()} />
        <View style={styles.gallery}>{gallery}</View>
      </View>
    );
  return (
    <View style={styles.view}>
      <PageName>{texts.camera}</PageName>
      {isGiven(access) && isInFront && (
        <CameraPreview
          lens={lens}
          mode={kind === 'IMAGE' ? 'picture' : 'video'}
          onOpen={camera.opened}
          onClose={camera.closed}
          onUnavailable={camera.missing}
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
        <VideoRecorder camera={camera} onRecord={() => void take(camera.startRecording())} />
      ) : (
        <CameraCaptureControls
          corner={gallery && light}
          left={gallery ?? light}
          middle={
            <CameraShutterButton
              label={kind === 'IMAGE' ? texts.takePictureLabel : texts.recordLabel}
              onTap={
                open && (() => void take(kind === 'IMAGE' ? camera.capturePicture() : camera.openRecorder()))
              }
            />
          }
          right={open && open.lenses.length > 1 && <CameraSwitchButton onTap={camera.switchCamera} />}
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
