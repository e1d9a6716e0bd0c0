import type { ComponentProps } from 'react';
import { ScrollView } from 'react-native';

/** In browsers, a scroll view takes a drag before the sheet by itself. */
export const renderSheetScrollView = (props: ComponentProps<typeof ScrollView>) => <ScrollView {...props} />;
