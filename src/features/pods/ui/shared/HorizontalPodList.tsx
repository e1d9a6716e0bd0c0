import { StyleSheet, View } from 'react-native';
import { PagedListEnd } from 'ombrel_ui_components/src/lists/PagedListEnd';
import { SidewaysList } from 'ombrel_ui_components/src/lists/SidewaysList';
import type { PagedState } from '../../../../core/PagedLoader';
import type { Id } from '../../../../core/paging';
import { PodPreviewCard, podPreviewHeight, podPreviewWidth } from './PodPreviewCard';

interface Props {
  pods: PagedState<Id>;
  onLoadMore: () => void;
  onOpen: (podId: Id) => void;
}

export const HorizontalPodList = ({ pods: { list, status }, onLoadMore, onOpen }: Props) => (
  <SidewaysList
    items={list.items}
    keyOf={(id) => id}
    itemWidth={podPreviewWidth}
    height={podPreviewHeight}
    renderItem={(id) => <PodPreviewCard podId={id} onOpen={onOpen} />}
    // After a page that failed only a tap asks again.
    onEndNear={() => status === 'loaded' && list.pageInfo.hasNextPage && onLoadMore()}
    end={
      <View style={styles.end}>
        <PagedListEnd
          hasMore={list.pageInfo.hasNextPage}
          isStuck={status === 'failed'}
          onRetry={onLoadMore}
        />
      </View>
    }
  />
);

const styles = StyleSheet.create({
  end: { height: podPreviewHeight, justifyContent: 'center', paddingHorizontal: 24 },
});
