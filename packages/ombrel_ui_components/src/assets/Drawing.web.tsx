import { unstable_createElement as createElement } from 'react-native-web';
import { asViewsBegin } from '../layout/PlainView.web';
import type { Drawing as OnPhones } from './Drawing';

/** Lists are full of icons, so each is one element and no more. */
export const Drawing: typeof OnPhones = ({ style, ...rest }) =>
  createElement('svg', { ...rest, style: [asViewsBegin, style] });
