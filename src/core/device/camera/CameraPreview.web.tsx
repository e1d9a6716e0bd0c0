import { useEffect, useEffectEvent, useRef } from 'react';
import { logError } from '../../logging/logger';
import { useStore } from '../../state/useStore';
import { isAppInForeground } from '../appLifecycle';
import { openStream, releaseStream, streamSizes, takePreparedStream } from './cameraStream';
import type { CameraPreviewProps, CameraControls } from './CameraControls';
import { createWebCameraControls } from './createWebCameraControls';

/** A live camera preview that fills the available space. */
export function CameraPreview({ lens, mode, onOpen, onClose, onUnavailable }: CameraPreviewProps) {
  const video = useRef<HTMLVideoElement>(null);
  const tellOpen = useEffectEvent(onOpen);
  const tellClosed = useEffectEvent(onClose);
  const tellMissing = useEffectEvent(onUnavailable);
  const firstMode = useEffectEvent(() => mode);
  const isSeen = useStore(isAppInForeground);
  useEffect(() => {
    const stream = video.current?.srcObject as MediaStream | null | undefined;
    // Ignore errors: some cameras support only one size.
    stream
      ?.getVideoTracks()
      .forEach((track) => void track.applyConstraints(streamSizes[mode]).catch(() => {}));
  }, [mode]);
  useEffect(() => {
    if (!isSeen) return undefined;
    let isLeft = false;
    let stream: MediaStream | undefined;
    let camera: CameraControls | undefined;
    const open = async () => {
      try {
        stream = (lens ? undefined : await takePreparedStream()) ?? (await openStream(firstMode(), lens));
        const picture = video.current;
        if (isLeft || !picture) return releaseStream(stream);
        picture.srcObject = stream;
        await picture.play();
        const [track] = stream.getVideoTracks();
        // The camera was unplugged, or its permission was removed in the browser.
        track!.addEventListener('ended', () => !isLeft && tellMissing());
        camera = await createWebCameraControls(picture, track!);
        if (!isLeft) tellOpen(camera);
      } catch (error) {
        if (isLeft) return;
        logError(error, 'opening the camera', { report: false });
        tellMissing();
      }
    };
    void open();
    return () => {
      isLeft = true;
      // Stop the recording properly, so that it is not lost.
      camera?.stop();
      releaseStream(stream);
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
