import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CameraCaptureControls } from './CameraCaptureControls';
import {
  CameraFlashToggle,
  CameraForwardButton,
  CameraPauseButton,
  CameraShutterButton,
  CameraSwitchButton,
} from './cameraButtons';
import { useCloseOnBack } from 'ombrel_ui_components/src/focus/useCloseOnBack';
import { useStrings } from '../../../../localization/strings';
import { useStore } from '../../../../core/state/useStore';
import { maxRecordingLength, type CameraCaptureState } from '../../domain/camera/CameraCaptureState';

interface Props {
  camera: CameraCaptureState;
  /** Starts another recording after a failed one. */
  onRecord: () => void;
}

/** Recording controls on top of the page's camera preview: phones support only one preview. */
export function VideoRecorder({ camera, onRecord }: Props) {
  const texts = useStrings();
  const { camera: openCamera, isTorchOn, recordingState } = useStore(camera);
  useCloseOnBack(true, camera.closeRecorder);
  const hasStarted = recordingState !== 'notRecording';
  return (
    <CameraCaptureControls
      onClose={camera.closeRecorder}
      left={
        openCamera?.hasLight && (
          <CameraFlashToggle
            isOn={isTorchOn}
            asset={isTorchOn ? 'assets/images/lightning_off.webp' : undefined}
            onTap={camera.toggleTorch}
          />
        )
      }
      middle={
        recordingState === 'recording' ? (
          openCamera?.canPause && <CameraPauseButton onTap={camera.pauseRecording} />
        ) : (
          <CameraShutterButton
            label={hasStarted ? texts.resumeRecordingLabel : texts.recordLabel}
            onTap={hasStarted ? camera.resumeRecording : openCamera && onRecord}
          />
        )
      }
      right={
        hasStarted ? (
          <CameraForwardButton onTap={camera.stopRecording} />
        ) : (
          openCamera && openCamera.lenses.length > 1 && <CameraSwitchButton onTap={camera.switchCamera} />
        )
      }
    >
      <RecordingProgress camera={camera} />
    </CameraCaptureControls>
  );
}

function RecordingProgress({ camera }: { camera: CameraCaptureState }) {
  const [elapsed, setElapsed] = useState(0);
  useEffect(() => {
    const ticker = setInterval(() => setElapsed(camera.elapsed), 80);
    return () => clearInterval(ticker);
  }, [camera]);
  return (
    <View
      role="progressbar"
      aria-valuenow={Math.floor(elapsed / 1000)}
      aria-valuemax={30}
      style={styles.track}
    >
      <View style={[styles.filled, { width: `${(100 * elapsed) / maxRecordingLength}%` }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 4, borderRadius: 100, backgroundColor: '#FFFFFF33', overflow: 'hidden' },
  filled: { height: 4, borderRadius: 100, backgroundColor: '#FFFFFF' },
});
