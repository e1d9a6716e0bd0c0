import { imageForUrl } from '../images/imageSource';
import { OmbrelImageView } from '../images/OmbrelImageView';
import { RevealableMedia } from './RevealableMedia';

type Props = { url: string; isBlurred: boolean; onReveal: () => void };

/** The same picture as a tiny one, for the preview of a message. */
export function BlurredThumbnail({ url, ...rest }: Props) {
  return (
    <RevealableMedia {...rest} eyeSize={6.4}>
      <OmbrelImageView source={imageForUrl(url, { fit: 'cover' })} />
    </RevealableMedia>
  );
}
