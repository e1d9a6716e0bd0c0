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
  const reportOpen = useEffectEvent(onOpen);
  const reportClosed = useEffectEvent(onClose);
  const reportUnavailable = useEffectEvent(onUnavailable);
  const currentMode = useEffectEvent(() => mode);
  const isInForeground = useStore(isAppInForeground);
  useEffect(() => {
    const stream = video.current?.srcObject as MediaStream | null | undefined;
    // Ignore errors: some cameras support only one size.
    stream
      ?.getVideoTracks()
      .forEach((track) => void track.applyConstraints(streamSizes[mode]).catch(() => {}));
  }, [mode]);
  useEffect(() => {
    if (!isInForeground) return undefined;
    let isUnmounted = false;
    let stream: MediaStream | undefined;
    let camera: CameraControls | undefined;
    const open = async () => {
      try {
        stream = (lens ? undefined : await takePreparedStream()) ?? (await openStream(currentMode(), lens));
        const preview = video.current;
        if (isUnmounted || !preview) return releaseStream(stream);
        preview.srcObject = stream;
        await preview.play();
        const [track] = stream.getVideoTracks();
        // The camera was unplugged, or its permission was removed in the browser.
        track!.addEventListener('ended', () => !isUnmounted && reportUnavailable());
        camera = await createWebCameraControls(preview, track!);
        if (!isUnmounted) reportOpen(camera);
      } catch (error) {
        if (isUnmounted) return;
        logError(error, 'opening the camera', { report: false });
        reportUnavailable();
      }
    };
    void open();
    return () => {
      isUnmounted = true;
      // Stop the recording properly, so that it is not lost.
      camera?.stop();
      releaseStream(stream);
      reportClosed();
    };
  }, [lens, isInForeground]);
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
