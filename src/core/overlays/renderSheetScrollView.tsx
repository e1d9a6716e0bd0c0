import type { ComponentProps } from 'react';
import type { ScrollView as PlainScrollView } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';

/** A scroll view that takes a drag before the sheet around it does, even when nested in another scroll view. */
export const renderSheetScrollView = (props: ComponentProps<typeof PlainScrollView>) => (
  <ScrollView nestedScrollEnabled {...props} />
);
