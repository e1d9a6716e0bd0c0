import { imageForUrl } from '../images/imageSource';
import { OmbrelImageView } from '../images/OmbrelImageView';
import { RevealableMedia } from './RevealableMedia';

type Props = { url: string; isBlurred: boolean; onReveal: () => void };

/** A tiny picture in the preview of a message, which may be blurred until it is revealed. */
export function BlurredThumbnail({ url, ...rest }: Props) {
  return (
    <RevealableMedia {...rest} eyeSize={6.4}>
      <OmbrelImageView source={imageForUrl(url, { fit: 'cover' })} />
    </RevealableMedia>
  );
}
