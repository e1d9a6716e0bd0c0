import { startTransition, useEffect, useState, type ReactElement } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { tabBarHeight } from 'ombrel_ui_components/src/bars/OmbrelTabBar';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { SwipedPages } from 'ombrel_ui_components/src/layout/SwipedPages';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { ShrinkOnScroll, SyncedShrinkingHeaders } from 'ombrel_ui_components/src/shrinking/ShrinkingHeader';
import { barHeight } from 'ombrel_ui_components/src/shrinking/ShrinkingTopBar';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import { openCollection } from '../../../collections/domain/openCollection';
import { CollectionGrid } from '../../../collections/ui/shared/CollectionGrid';
import { PostCardList } from '../../../posts/ui/shared/cards/PostCardList';
import { ProfileCommentTile } from './ProfileCommentTile';
import type { ProfilePresenter, ProfileTab } from './ProfilePresenter';

interface Props {
  presenter: ProfilePresenter;
  selected: ProfileTab;
  /** The header, which is part of each list. */
  header: (style?: ViewStyle) => ReactElement;
}

/** A user's posts, comments and collections, as pages to swipe between. */
export function ProfileLists({ presenter, selected, header }: Props) {
  const { tabs, posts, selectTab } = presenter;
  const { top } = useSafeAreaInsets();
  // Right below the tabs, not centered: a header with a long bio leaves little room.
  const empty = (
    <View style={styles.empty}>
      <CenteredMessage text={useStrings().nothingToShow} />
    </View>
  );
  const shouldPrerenderTabs = useShouldPrerenderTabs(presenter);
  // Lists that were shown stay mounted, to keep their scroll position.
  const [visitedTabs, setVisitedTabs] = useState([selected]);
  if (!visitedTabs.includes(selected)) setVisitedTabs([...visitedTabs, selected]);
  const lists = {
    posts: (
      <PostCardList
        posts={posts}
        onLoadMore={presenter.loadMorePosts}
        shownIn="profile"
        topInset={top + barHeight + tabBarHeight}
        header={header()}
        empty={empty}
        onOpenPost={presenter.openPost}
      />
    ),
    comments: <Comments presenter={presenter} header={header()} empty={empty} />,
    favourites: <Collections presenter={presenter} header={header} empty={empty} />,
  };
  return (
    <SyncedShrinkingHeaders>
      <SwipedPages
        position={tabs.indexOf(selected)}
        onPageChange={selectTab}
        pages={tabs.map((tab, position) => ({
          key: tab,
          position,
          content: (visitedTabs.includes(tab) || shouldPrerenderTabs) && (
            <View style={styles.column}>
              <ShrinkOnScroll isInFront={tab === selected}>{lists[tab]}</ShrinkOnScroll>
            </View>
          ),
        }))}
      />
    </SyncedShrinkingHeaders>
  );
}

/** True one second after the first posts have loaded. The other lists are then rendered in advance. */
function useShouldPrerenderTabs({ posts }: ProfilePresenter) {
  const [shouldPrerender, setShouldPrerender] = useState(false);
  const isLoaded = useStore(posts.rows).status === 'loaded';
  useEffect(() => {
    if (!isLoaded) return () => {};
    const prerenderTimer = setTimeout(() => startTransition(() => setShouldPrerender(true)), 1000);
    return () => clearTimeout(prerenderTimer);
  }, [isLoaded]);
  return shouldPrerender;
}

interface ListProps<Header> {
  presenter: ProfilePresenter;
  header: Header;
  empty: ReactElement;
}

function Comments({ presenter, ...rest }: ListProps<ReactElement>) {
  const { comments, openComment } = presenter;
  return (
    <OmbrelPagedListView
      {...rest}
      list={useStore(comments.rows).list}
      keyOf={({ commentId }) => commentId}
      onLoadMore={comments.loadMore}
      separator={<View style={styles.line} />}
      renderItem={(row) => (
        <View style={styles.comment}>
          <ProfileCommentTile {...row} onOpen={openComment} />
        </View>
      )}
    />
  );
}

function Collections({
  presenter: { collections, loadMoreCollections },
  ...rest
}: ListProps<Props['header']>) {
  return (
    <CollectionGrid
      {...rest}
      collections={useStore(collections.state).list}
      onLoadMore={loadMoreCollections}
      onOpenCollection={(collection) => void openCollection(collection)}
    />
  );
}

const styles = StyleSheet.create({
  column: { ...readingColumn, flex: 1 },
  empty: { paddingTop: 24 },
  line: { height: 1, marginHorizontal: 20, backgroundColor: colors.blueGrey[300] },
  comment: { paddingHorizontal: 20 },
});
