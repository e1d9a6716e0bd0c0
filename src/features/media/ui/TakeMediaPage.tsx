import { useState } from 'react';
import type { PickedMedia } from '../../../core/files/PickedFile';
import { useClosePage } from '../../../core/navigation/navigation';
import { CameraCaptureState } from '../domain/camera/CameraCaptureState';
import { InlineCameraView } from './shared/InlineCameraView';

export default function TakeMediaPage({ kind }: { kind: 'IMAGE' | 'VIDEO' }) {
  const close = useClosePage<PickedMedia>();
  const [camera] = useState(() => new CameraCaptureState());
  return <InlineCameraView camera={camera} kind={kind} onTaken={close} />;
}
