import { createContext, use, type ComponentProps, type ReactElement } from 'react';
import { ScrollView } from 'react-native';

type Props = ComponentProps<typeof ScrollView>;

/** Lets a draggable sheet replace the scroll views inside it with one that handles touches before the sheet does. */
export const ScrollViewContext = createContext((props: Props): ReactElement => <ScrollView {...props} />);

/** The scroll view for all components that may be used in a sheet. */
export const SheetAwareScrollView = (props: Props) => use(ScrollViewContext)(props);
