import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, type ViewStyle } from 'react-native';
import { PagedListEnd } from './PagedListEnd';
import { useLoadMore, type PagedItems } from './useLoadMore';
import { useRefreshControl } from './useRefreshControl';

type Props = {
  list: PagedItems<unknown>;
  onLoadMore: () => Promise<unknown>;
  threshold?: number;
  contentStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** For short paged content that is no plain list, such as cards in groups: it draws everything at once. */
export function OmbrelLoadMoreOnScroll({ list, onLoadMore, threshold, contentStyle, children }: Props) {
  const { scrollProps, isStuck, retry } = useLoadMore({ list, onLoadMore, threshold });
  const { refreshControl, refreshButton } = useRefreshControl();
  return (
    <ScrollView {...scrollProps} refreshControl={refreshControl} contentContainerStyle={contentStyle}>
      {refreshButton}
      {children}
      <PagedListEnd hasMore={list.pageInfo.hasNextPage} isStuck={isStuck} onRetry={retry} />
    </ScrollView>
  );
}
