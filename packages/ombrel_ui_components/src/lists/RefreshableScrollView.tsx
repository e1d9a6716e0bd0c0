import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { ScrollInside } from '../layout/ScrollInside';
import { useRefreshControl } from './useRefreshControl';

type Props = { contentStyle?: StyleProp<ViewStyle>; children: ReactNode };

/** Makes content that is no list refreshable, such as an empty page. */
export function RefreshableScrollView({ contentStyle, children }: Props) {
  const { refreshControl, refreshButton } = useRefreshControl();
  return (
    <ScrollInside refreshControl={refreshControl} contentContainerStyle={[{ flexGrow: 1 }, contentStyle]}>
      {refreshButton}
      {children}
    </ScrollInside>
  );
}
