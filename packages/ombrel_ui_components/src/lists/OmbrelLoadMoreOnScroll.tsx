import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { SheetAwareScrollView } from '../layout/SheetAwareScrollView';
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

/** Loads the next page of content that isn't a plain list, such as cards in groups. Renders all of it at once. */
export function OmbrelLoadMoreOnScroll({ list, onLoadMore, threshold, contentStyle, children }: Props) {
  const { scrollProps, needsRetry, retry } = useLoadMore({ list, onLoadMore, threshold });
  const { refreshControl, refreshButton } = useRefreshControl();
  return (
    <SheetAwareScrollView
      {...scrollProps}
      refreshControl={refreshControl}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={contentStyle}
    >
      {refreshButton}
      {children}
      <PagedListEnd hasMore={list.pageInfo.hasNextPage} needsRetry={needsRetry} onRetry={retry} />
    </SheetAwareScrollView>
  );
}
