import type { ImageName } from '../assets/images';
import { useUiTexts } from '../OmbrelUiProvider';
import { colors } from '../theme/colors';
import { postOverlayTheme, scoreOf, type Post, type PostOverlayTheme } from './postShapes';

export type PostActionsProps = {
  post: Pick<Post, 'content' | 'reactions' | 'saved' | 'counters'>;
  onLike: () => void;
  onDislike: () => void;
  /** Without it, the button only shows the number of comments, for example if they are listed below the post. */
  onComments?: () => void;
  onShare: () => void;
  /** Without it, there is no save button. */
  onSave?: () => void;
  /** Defaults to the theme that matches the post. */
  overlay?: PostOverlayTheme;
};

/** Returns the props of the buttons in `PostActionBar` and `PostActionRail`. */
export function usePostActions(props: PostActionsProps) {
  const { post, onLike, onDislike, onComments, onShare, onSave, overlay = postOverlayTheme(post) } = props;
  const { like, dislikeLabel, commentsCapitalised, share, save } = useUiTexts();
  const { reactions, saved, counters } = post;
  const isLiked = reactions.mine === 'like';
  const isDisliked = reactions.mine === 'dislike';
  const isLight = overlay === 'light';
  const bookmark: ImageName = saved
    ? 'assets/images/bookmark_checked.webp'
    : 'assets/images/bookmark_outlined.webp';
  return {
    like: {
      overlay,
      label: like,
      asset: isLiked || isLight ? 'assets/images/arrowCircleUpBlue.webp' : 'assets/images/arrowCircleUp.webp',
      isOn: isLiked,
      onColor: colors.blue[600],
      count: scoreOf(reactions),
      countWidth: 24,
      onTap: onLike,
      sizeOffset: 2,
    },
    dislike: {
      overlay,
      label: dislikeLabel,
      asset:
        isDisliked || isLight
          ? 'assets/images/arrowCircleDownRed.webp'
          : 'assets/images/arrowCircleDown.webp',
      isOn: isDisliked,
      onColor: colors.pink[500],
      onTap: onDislike,
      sizeOffset: 2,
    },
    comments: { overlay, label: commentsCapitalised, count: counters.comments, onTap: onComments },
    share: { overlay, label: share, count: counters.shares, onTap: onShare },
    save: onSave && {
      overlay,
      label: save,
      asset: bookmark,
      isOn: saved,
      count: counters.saves,
      onTap: onSave,
      sizeOffset: 1,
      gap: 2,
    },
  } as const;
}
