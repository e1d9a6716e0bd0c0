import type { ReactElement } from 'react';
import { View } from 'react-native';
import { useRefresh } from './OmbrelRefreshable';
import { RefreshButton } from './RefreshButton';

/** Browsers have no pull at the upper edge: a button stands there, and scrolls away with the content. */
export function useRefreshControl(): { refreshControl?: undefined; refreshButton?: ReactElement } {
  const refresh = useRefresh();
  if (!refresh || refresh.hasOwnButton) return {};
  return {
    refreshButton: (
      <View style={{ alignItems: 'center', marginTop: refresh.displacement }}>
        <RefreshButton />
      </View>
    ),
  };
}
