import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  DefaultSystemBarsStyle,
  InvertedSystemBarsStyle,
} from 'ombrel_ui_components/src/bars/SystemBarsStyle';
import { OmbrelIconButton } from 'ombrel_ui_components/src/buttons/OmbrelIconButton';
import { RefreshButton } from 'ombrel_ui_components/src/lists/RefreshButton';
import { PageName } from 'ombrel_ui_components/src/bars/PageName';
import type { PostOverlayTheme } from 'ombrel_ui_components/src/posts/postShapes';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useClosePage } from '../../../core/navigation/navigation';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStrings } from '../../../localization/strings';
import { openCircleDetails } from '../../circles/domain/openCircleDetails';
import { JoinPresenter } from '../../circles/ui/shared/JoinPresenter';
import type { Post } from '../domain/post';
import { usePostRights } from '../domain/postRights';
import { PostCircle } from './post/PostCircle';
import { showPostOptions } from './showPostOptions';

interface Props {
  /** The post in view, once it has loaded. */
  post: Post | undefined;
  overlay: PostOverlayTheme;
  /** False to hide the option to delete the post. */
  offersDeletion?: boolean;
  /** Shown next to the circle, or below it if there is no room. */
  sorting?: ReactNode;
}

/** The bar above a post: a back button, the post's circle, and a menu to report or delete the post. */
export function PostTopBar({ post, overlay, offersDeletion = true, sorting }: Props) {
  const { backLabel, moreOptionsLabel, postLabel } = useStrings();
  const [, presenter] = usePresenter(JoinPresenter);
  const { canReport, canDelete } = usePostRights(post);
  const rights = { canReport, canDelete: canDelete && offersDeletion };
  const close = useClosePage();
  const { top } = useSafeAreaInsets();
  const isLight = overlay === 'light';
  const iconColor = isLight ? colors.grey[100] : colors.grey[900];
  const SystemBars = isLight ? InvertedSystemBarsStyle : DefaultSystemBarsStyle;
  return (
    <SystemBars>
      <View style={[styles.bar, { paddingTop: top + 4 }]}>
        {post && <PageName>{`${postLabel}, @${post.author.username}`}</PageName>}
        <View style={styles.side}>
          <OmbrelIconButton
            label={backLabel}
            style="minimal"
            asset="assets/images/back_arrow.webp"
            iconColor={iconColor}
            onTap={() => close()}
          />
        </View>
        <View style={styles.circle}>
          {post && (
            <PostCircle
              circleId={post.circleId}
              onTap={() => void openCircleDetails(post.circleId)}
              onJoin={() => void presenter.join(post.circleId)}
              isBordered={!isLight}
            />
          )}
          {sorting}
        </View>
        <View style={[styles.side, styles.end]}>
          <RefreshButton color={iconColor} />
          {post && (rights.canDelete || rights.canReport) && (
            <OmbrelIconButton
              label={moreOptionsLabel}
              style="minimal"
              asset="assets/images/options.webp"
              iconColor={iconColor}
              onTap={() => void showPostOptions(post, rights, close)}
            />
          )}
        </View>
      </View>
    </SystemBars>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 44,
    paddingHorizontal: 16,
    paddingBottom: 4,
    pointerEvents: 'box-none',
  },
  circle: {
    flexShrink: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    pointerEvents: 'box-none',
  },
  // Both sides have the same width, which centers the circle. Browsers need room for a refresh button.
  side: {
    flex: 1,
    minWidth: Platform.OS === 'web' ? 74 : 22,
    flexDirection: 'row',
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  end: { justifyContent: 'flex-end', gap: 8 },
});
