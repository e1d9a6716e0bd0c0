import type { PickedMedia } from '../../../../core/files/PickedFile';
import { useFeature } from '../../../../core/feature_flags/useFeature';
import type { CameraCaptureState } from '../../../media/domain/camera/CameraCaptureState';
import { InlineCameraView } from '../../../media/ui/shared/InlineCameraView';
import { pickFromGallery } from '../../../media/ui/shared/pickFromGallery';

interface Props {
  camera: CameraCaptureState;
  kind: 'IMAGE' | 'VIDEO';
  onMedia: (media: PickedMedia) => void;
}

/** Takes a picture or video for a post with the camera, or picks one from the gallery. */
export function MediaEditor({ camera, kind, onMedia }: Props) {
  const hasGallery = useFeature('nativeMediaPickerInPostCreationEnabled');
  const pick = async () => {
    const media = await pickFromGallery(kind);
    if (media) onMedia(media);
  };
  return (
    <InlineCameraView
      camera={camera}
      kind={kind}
      onTaken={onMedia}
      onGalleryTap={hasGallery ? () => void pick() : undefined}
    />
  );
}
