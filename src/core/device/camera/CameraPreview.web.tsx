import { useEffect, useEffectEvent, useRef } from 'react';
import { logError } from '../../logging/logger';
import { useStore } from '../../state/useStore';
import { appIsInFront } from '../appLifecycle';
import type { CameraPreviewProps, OpenCamera } from './openCamera';
import { openWebCamera } from './openWebCamera';

/** The camera's moving picture, as large as its room allows. */
export function CameraPreview({ lens, mode, onOpen, onClose }: CameraPreviewProps) {
  const video = useRef<HTMLVideoElement>(null);
  const tellOpen = useEffectEvent(onOpen);
  const tellClosed = useEffectEvent(onClose);
  const firstSize = useEffectEvent(() => sizes[mode]);
  const isSeen = useStore(appIsInFront);
  useEffect(() => {
    const stream = video.current?.srcObject as MediaStream | null | undefined;
    // Some cameras have but one size.
    stream?.getVideoTracks().forEach((track) => void track.applyConstraints(sizes[mode]).catch(() => {}));
  }, [mode]);
  useEffect(() => {
    if (!isSeen) return undefined;
    let isLeft = false;
    let stream: MediaStream | undefined;
    let camera: OpenCamera | undefined;
    const open = async () => {
      try {
        stream = await navigator.mediaDevices.getUserMedia({ video: { ...wish(lens), ...firstSize() } });
        const picture = video.current;
        if (isLeft || !picture) return release(stream);
        picture.srcObject = stream;
        await picture.play();
        const [track] = stream.getVideoTracks();
        // Unplugged, or taken away in the browser's own menu.
        track!.addEventListener('ended', () => !isLeft && tellClosed());
        camera = await openWebCamera(picture, track!);
        if (!isLeft) tellOpen(camera);
      } catch (error) {
        if (isLeft) return;
        logError(error, 'opening the camera', { report: false });
        tellClosed();
      }
    };
    void open();
    return () => {
      isLeft = true;
      // What was filmed until now isn't lost.
      camera?.stop();
      release(stream);
      tellClosed();
    };
  }, [lens, isSeen]);
  return (
    <video
      ref={video}
      muted
      playsInline
      aria-hidden
      style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'contain' }}
    />
  );
}

/** Filming in more is too much for many computers. */
const sizes = {
  picture: { width: { ideal: 1920 }, height: { ideal: 1080 } },
  video: { width: { ideal: 1280 }, height: { ideal: 720 } },
};

const wish = (lens = 'environment'): MediaTrackConstraints =>
  lens === 'environment' || lens === 'user' ? { facingMode: lens } : { deviceId: { exact: lens } };

const release = (stream?: MediaStream) => stream?.getTracks().forEach((track) => track.stop());
