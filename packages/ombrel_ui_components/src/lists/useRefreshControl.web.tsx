import type { ReactElement } from 'react';
import { View } from 'react-native';
import { useRefresh } from './OmbrelRefreshable';
import { RefreshButton } from './RefreshButton';

/** Browsers have no pull-to-refresh. They get a button above the content, which scrolls with it. */
export function useRefreshControl(): { refreshControl?: undefined; refreshButton?: ReactElement } {
  const refresh = useRefresh();
  if (!refresh || refresh.hasButtonInBar) return {};
  return {
    refreshButton: (
      <View style={{ alignItems: 'center', marginTop: refresh.displacement }}>
        <RefreshButton />
      </View>
    ),
  };
}
