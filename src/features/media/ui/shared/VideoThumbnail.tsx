import { useEffect, useState } from 'react';
import { imageForUrl } from 'ombrel_ui_components/src/images/imageSource';
import { OmbrelImageView } from 'ombrel_ui_components/src/images/OmbrelImageView';
import { makeVideoThumbnail } from '../../../../core/device/videoThumbnail';
import { logError } from '../../../../core/logging/logger';

/** The first picture of a video that hasn't been sent yet. */
export function VideoThumbnail({ uri }: { uri: string }) {
  const [thumbnail, setThumbnail] = useState('');
  useEffect(() => {
    makeVideoThumbnail(uri).then(setThumbnail, (error) =>
      logError(error, 'the picture of a video', { report: false }),
    );
  }, [uri]);
  return thumbnail ? <OmbrelImageView source={imageForUrl(thumbnail)} /> : null;
}
