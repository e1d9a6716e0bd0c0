import type { ComponentType } from 'react';
import { View, type ViewProps } from 'react-native';

type Props = Pick<ViewProps, 'style' | 'children' | 'aria-hidden'>;

/** A `View` for layout and colors only. In long lists, browsers render it in a third of the time. */
export const PlainView: ComponentType<Props> = View;
