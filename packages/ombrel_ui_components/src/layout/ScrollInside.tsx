import { createContext, use, type ComponentProps, type ReactElement } from 'react';
import { ScrollView } from 'react-native';

type Props = ComponentProps<typeof ScrollView>;

/** A sheet that can be dragged says here what scrolls inside it: a view that gets the finger before the sheet does. */
export const InnerScrollView = createContext((props: Props): ReactElement => <ScrollView {...props} />);

/** The scroll view of all parts that may once stand in a sheet. */
export const ScrollInside = (props: Props) => use(InnerScrollView)(props);
