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
  /** Where the comments don't open on a page of their own. */
  onComments?: () => void;
};

/** What one can do with a post, in a row. */
export function PostActions({ style, ...rest }: Props & { style?: StyleProp<ViewStyle> }) {
  return <PostActionBar {...useActions(rest)} style={style} />;
}

/** The same one below the other, over a picture. */
export function UprightPostActions(props: Props) {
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
