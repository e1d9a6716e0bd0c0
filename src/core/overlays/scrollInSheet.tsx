import type { ComponentProps } from 'react';
import type { ScrollView as PlainScrollView } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';

/** Scrolls before the sheet around it takes the drag as its own, also where one stands in another. */
export const scrollInSheet = (props: ComponentProps<typeof PlainScrollView>) => (
  <ScrollView nestedScrollEnabled {...props} />
);
