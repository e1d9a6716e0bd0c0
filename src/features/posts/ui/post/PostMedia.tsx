import { StyleSheet } from 'react-native';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { imageForUrl } from 'ombrel_ui_components/src/images/imageSource';
import { OmbrelImageView } from 'ombrel_ui_components/src/images/OmbrelImageView';
import { useStrings } from '../../../../localization/strings';
import type { Post } from '../../domain/post';
import { PostVideo, type PostVideoProps } from '../shared/PostVideo';

type Props = Omit<PostVideoProps, 'video'> & { post: Post };

/** The picture or video of a post. It fills its box. */
export function PostMedia({ post: { content }, ...rest }: Props) {
  const texts = useStrings();
  const { fit, onTap, onDoubleTap } = rest;
  if (content.type === 'VIDEO') return <PostVideo video={content} {...rest} />;
  if (content.type !== 'IMAGE') return null;
  return (
    <OmbrelPressable
      label={texts.pictureLabel}
      onTap={onTap}
      onDoubleTap={onDoubleTap}
      pressedStyle={null}
      style={StyleSheet.absoluteFill}
    >
      <OmbrelImageView source={imageForUrl(content.url, { fit })} />
    </OmbrelPressable>
  );
}
