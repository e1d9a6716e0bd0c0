import { StyleSheet, View } from 'react-native';
import { PagedListEnd } from 'ombrel_ui_components/src/lists/PagedListEnd';
import { HorizontalList } from 'ombrel_ui_components/src/lists/HorizontalList';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import type { PagedState } from '../../../../core/lists/PagedLoader';
import type { Id } from '../../../../core/paging';
import { useStrings } from '../../../../localization/strings';
import { PodPreviewCard, podPreviewHeight, podPreviewWidth } from './PodPreviewCard';

interface Props {
  pods: PagedState<Id>;
  onLoadMore: () => void;
  onOpen: (podId: Id) => void;
}

export function HorizontalPodList({ pods: { list, status }, onLoadMore, onOpen }: Props) {
  const { nothingToShow } = useStrings();
  const { hasNextPage } = list.pageInfo;
  if (list.items.length === 0 && !hasNextPage) return <CenteredMessage text={nothingToShow} />;
  return (
    <HorizontalList
      items={list.items}
      keyOf={(id) => id}
      itemWidth={podPreviewWidth}
      height={podPreviewHeight}
      renderItem={(id) => <PodPreviewCard podId={id} onOpen={onOpen} />}
      // After a failure, only a tap on "retry" loads more.
      onEndNear={() => status === 'loaded' && hasNextPage && onLoadMore()}
      end={
        <View style={styles.end}>
          <PagedListEnd hasMore={hasNextPage} needsRetry={status === 'failed'} onRetry={onLoadMore} />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  end: { height: podPreviewHeight, justifyContent: 'center', paddingHorizontal: 24 },
});
