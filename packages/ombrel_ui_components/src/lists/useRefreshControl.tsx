import type { ReactElement } from 'react';
import { RefreshControl } from 'react-native';
import { colors } from '../theme/colors';
import { useRefresh } from './OmbrelRefreshable';

type RefreshParts = {
  /** For the scroll view itself. */
  refreshControl?: ReactElement<React.ComponentProps<typeof RefreshControl>>;
  /** To be drawn above its content. */
  refreshButton?: ReactElement;
};

/** What a scrolling view needs to be refreshed by a pull. */
export function useRefreshControl(): RefreshParts {
  const refresh = useRefresh();
  if (!refresh) return {};
  return {
    refreshControl: (
      <RefreshControl
        refreshing={refresh.isRunning}
        onRefresh={refresh.start}
        progressViewOffset={refresh.displacement}
        tintColor={colors.blueGrey[600]}
        colors={[colors.accent]}
      />
    ),
  };
}
