import { CameraView } from 'expo-camera';
import { hasPlatformFeatureAsync } from 'expo-device';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { logError } from '../../logging/logger';
import { prepareVideo } from '../prepareVideo';
import { deleteTemporaryFile } from '../deleteTemporaryFile';
import { preparePicture } from '../preparePicture';
import type { CameraPreviewProps, Lens, CameraControls } from './CameraControls';

interface Equipment {
  readonly lenses: readonly Lens[];
  readonly hasLight: boolean;
}

/** A live camera preview. Needs camera and microphone permissions first, since it does not retry by itself. */
export function CameraPreview({
  lens: chosenLens,
  mode,
  onOpen,
  onClose,
  onUnavailable,
}: CameraPreviewProps) {
  const view = useRef<CameraView>(null);
  const [equipment, setEquipment] = useState<Equipment>();
  const [isReady, setIsReady] = useState(false);
  const [isLit, setIsLit] = useState(false);
  const reportClosed = useEffectEvent(onClose);
  const reportUnavailable = useEffectEvent(onUnavailable);
  useEffect(() => {
    let isUnmounted = false;
    void findEquipment().then((found) => {
      if (isUnmounted) return;
      setEquipment(found);
      if (found.lenses.length === 0) reportUnavailable();
    });
    return () => {
      isUnmounted = true;
      reportClosed();
    };
  }, []);
  const lens = chosenLens ?? equipment?.lenses[0];
  const reportOpen = useEffectEvent(() => {
    if (view.current && equipment && lens) onOpen(openCamera(view.current, lens, equipment, setIsLit));
  });
  // iPhones report only the first lens as ready, so do not wait for this again.
  useEffect(() => {
    if (isReady) reportOpen();
  }, [isReady, lens]);
  if (!lens) return null;
  return (
    <CameraView
      ref={view}
      style={StyleSheet.absoluteFill}
      facing={lens === 'front' ? 'front' : 'back'}
      mode={mode}
      enableTorch={isLit && lens === 'back'}
      videoQuality="1080p"
      videoBitrate={8_000_000}
      responsiveOrientationWhenOrientationLocked
      onCameraReady={() => setIsReady(true)}
      onMountError={({ message }) => {
        logError(message, 'opening the camera', { report: false });
        onUnavailable();
      }}
    />
  );
}

const openCamera = (
  camera: CameraView,
  lens: Lens,
  { lenses, hasLight }: Equipment,
  setIsLit: (isLit: boolean) => void,
): CameraControls => ({
  lens,
  lenses,
  hasLight: hasLight && lens === 'back',
  canPause: camera.getSupportedFeatures().toggleRecordingAsyncAvailable,
  setLight: async (isOn) => setIsLit(isOn),
  async takePicture() {
    const photo = await camera.takePictureAsync({ quality: 1 });
    const picture = await preparePicture(photo);
    deleteTemporaryFile(photo);
    return picture;
  },
  async record() {
    // By default, iPhones record in a codec that many browsers cannot play. The caller stops before `maxDuration`.
    const video = await camera.recordAsync({ maxDuration: 31, codec: 'avc1' });
    if (!video) throw new Error('nothing was filmed');
    return prepareVideo(video.uri);
  },
  stop: () => camera.stopRecording(),
  pause: async () => camera.toggleRecordingAsync(),
  resume: async () => camera.toggleRecordingAsync(),
});

async function findEquipment(): Promise<Equipment> {
  if (Platform.OS === 'ios') return { lenses: ['back', 'front'], hasLight: true };
  const [back, front, hasLight] = await Promise.all(
    ['camera', 'camera.front', 'camera.flash'].map((feature) =>
      hasPlatformFeatureAsync(`android.hardware.${feature}`).catch(() => feature !== 'camera.flash'),
    ),
  );
  const lenses = [back && 'back', front && 'front'].filter((lens) => typeof lens === 'string');
  return { lenses, hasLight: hasLight === true };
}
