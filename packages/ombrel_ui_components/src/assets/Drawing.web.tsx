import { unstable_createElement as createElement } from 'react-native-web';
import { defaultViewStyle } from '../layout/PlainView.web';
import type { Drawing as OnPhones } from './Drawing';

/** Renders a single element, because lists are full of icons. */
export const Drawing: typeof OnPhones = ({ style, ...rest }) =>
  createElement('svg', { ...rest, style: [defaultViewStyle, style] });
