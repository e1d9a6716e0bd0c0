import type { StyleProp, ViewStyle } from 'react-native';
import { PostActionBar } from 'ombrel_ui_components/src/posts/PostActionBar';
import { PostActionRail } from 'ombrel_ui_components/src/posts/PostActionRail';
import type { PostOverlayTheme } from 'ombrel_ui_components/src/posts/postShapes';
import { useFeature } from '../../../../core/feature_flags/useFeature';
import type { Post } from '../../domain/post';
import type { PostPresenter } from '../shared/PostPresenter';

type Props = {
  post: Post;
  presenter: PostPresenter;
  overlay?: PostOverlayTheme;
  /** By default, the comments open on the post's own page. */
  onComments?: () => void;
};

/** The row of buttons to react to a post, comment on it, share it and save it. */
export function PostActions({ style, ...rest }: Props & { style?: StyleProp<ViewStyle> }) {
  return <PostActionBar {...useActions(rest)} style={style} />;
}

/** The same buttons in a column, shown on top of a picture or video. */
export function VerticalPostActions(props: Props) {
  return <PostActionRail {...useActions(props)} />;
}

function useActions({ presenter, onComments = presenter.openComments, ...rest }: Props) {
  const canSave = useFeature('savedPostsEnabled');
  return {
    ...rest,
    onLike: presenter.like,
    onDislike: presenter.dislike,
    onComments,
    onShare: presenter.share,
    onSave: canSave ? presenter.save : undefined,
  };
}
