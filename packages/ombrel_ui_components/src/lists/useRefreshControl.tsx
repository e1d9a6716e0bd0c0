import type { ReactElement } from 'react';
import { RefreshControl } from 'react-native';
import { colors } from '../theme/colors';
import { useRefresh } from './OmbrelRefreshable';

type RefreshParts = {
  /** Passed to the scroll view. */
  refreshControl?: ReactElement<React.ComponentProps<typeof RefreshControl>>;
  /** Rendered above the content. */
  refreshButton?: ReactElement;
};

/** Adds pull-to-refresh to a scroll view inside an `OmbrelRefreshable`. */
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
