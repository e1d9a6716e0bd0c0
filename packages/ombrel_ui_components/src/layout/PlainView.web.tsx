import { StyleSheet } from 'react-native';
import { unstable_createElement as createElement } from 'react-native-web';
import type { PlainView as OnPhones } from './PlainView';

export const PlainView: typeof OnPhones = ({ style, ...rest }) =>
  createElement('div', { ...rest, style: [defaultViewStyle, style] });

/** The default styles of a `View`. `$raw` gives all other styles precedence, including shorthands such as `flex: 1`. */
export const { view$raw: defaultViewStyle } = StyleSheet.create({
  view$raw: {
    position: 'relative',
    flexShrink: 0,
    flexBasis: 'auto',
    flexDirection: 'column',
    alignContent: 'flex-start',
    alignItems: 'stretch',
    boxSizing: 'border-box',
    display: 'flex',
    minWidth: 0,
    minHeight: 0,
    margin: 0,
    padding: 0,
    borderWidth: 0,
    borderStyle: 'solid',
    borderColor: 'black',
    zIndex: 0,
  },
});
