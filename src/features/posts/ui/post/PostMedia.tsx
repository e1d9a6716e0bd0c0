import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { imageForUrl } from 'ombrel_ui_components/src/images/imageSource';
import { MissingPicture } from 'ombrel_ui_components/src/images/MissingPicture';
import { OmbrelImageView } from 'ombrel_ui_components/src/images/OmbrelImageView';
import { useStrings } from '../../../../localization/strings';
import type { Post } from '../../domain/post';
import type { PostPresenter } from '../shared/PostPresenter';
import { PostVideo } from '../shared/PostVideo';
import { VideoWithControls } from './VideoWithControls';

type Props = Pick<ComponentProps<typeof VideoWithControls>, 'muteButton' | 'bottom'> & {
  post: Post;
  presenter: PostPresenter;
  /** For the feed: the media fills the card. Otherwise it isn't cropped, and videos have controls. */
  isCard?: boolean;
  onOpen?: () => void;
};

export function PostMedia({ isCard = false, onOpen, ...rest }: Props) {
  const { post, presenter, muteButton } = rest;
  const { content } = post;
  const texts = useStrings();
  const fit = isCard ? 'cover' : 'contain';
  const taps = { onTap: onOpen, onDoubleTap: presenter.doubleTap };
  if (content.type === 'VIDEO')
    return isCard ? (
      <PostVideo video={content} fit={fit} muteButton={muteButton} {...taps} />
    ) : (
      <VideoWithControls video={content} {...rest} />
    );
  if (content.type !== 'IMAGE') return null;
  return (
    <OmbrelPressable {...taps} label={texts.pictureLabel} pressedStyle={null} style={StyleSheet.absoluteFill}>
      <OmbrelImageView source={imageForUrl(content.url, { fit })} fallback={<MissingPicture />} />
    </OmbrelPressable>
  );
}
