import { useEffect, useState } from 'react';
import { imageForUrl } from 'ombrel_ui_components/src/images/imageSource';
import { OmbrelImageView } from 'ombrel_ui_components/src/images/OmbrelImageView';
import { makeVideoThumbnail } from '../../../../core/device/videoThumbnail';
import { logError } from '../../../../core/logging/logger';

/** The first frame of a video on this device. */
export function VideoThumbnail({ uri }: { uri: string }) {
  const [thumbnail, setThumbnail] = useState('');
  useEffect(() => {
    makeVideoThumbnail(uri).then(setThumbnail, (error) =>
      logError(error, 'creating a video thumbnail', { report: false }),
    );
  }, [uri]);
  return thumbnail ? <OmbrelImageView source={imageForUrl(thumbnail)} /> : null;
}
