import { cloneElement, use, type ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { unstable_createElement as createElement } from 'react-native-web';
import TextAncestorContext from 'react-native-web/dist/exports/Text/TextAncestorContext';
import { clipping } from '../layout/clipping';
import { useOmbrelTheme } from '../OmbrelUiProvider';
import type { OmbrelText as OnPhones, OmbrelTextProps } from './OmbrelText';

/** Renders a plain text as a single element, because pages are full of them. */
export const OmbrelText: typeof OnPhones = ({ variant, color, style, ...props }) => {
  const { textStyles } = useOmbrelTheme();
  const isWithinText = use(TextAncestorContext);
  const look = [textStyles[variant], color !== undefined && { color }, style];
  return isWithinText || !isPlainText(props.children) ? (
    <Text {...props} style={look} />
  ) : (
    renderPlainText({ ...props, style: look })
  );
};

const isPlainText = (children: ReactNode): boolean =>
  Array.isArray(children) ? children.every(isPlainText) : typeof children !== 'object' || children === null;

function renderPlainText({
  numberOfLines = 0,
  selectable,
  style,
  ...rest
}: Omit<OmbrelTextProps, 'variant'>) {
  const element = createElement('div', {
    ...rest,
    style: [
      styles.text$raw,
      numberOfLines === 1 && styles.oneLine,
      numberOfLines > 1 && [styles.lines, { WebkitLineClamp: numberOfLines }],
      style,
      selectable !== undefined && (selectable ? styles.selectable : styles.notSelectable),
    ],
  });
  // Aligns Arabic text to the right, whatever the app's language is.
  return cloneElement(element, { dir: 'auto' });
}

const styles = StyleSheet.create({
  // The default styles of a `Text`. `$raw` gives all other styles precedence.
  text$raw: {
    position: 'relative',
    display: 'inline',
    boxSizing: 'border-box',
    margin: 0,
    padding: 0,
    border: '0 solid black',
    backgroundColor: 'transparent',
    color: 'black',
    font: '14px System',
    listStyle: 'none',
    textAlign: 'start',
    textDecoration: 'none',
    whiteSpace: 'pre-wrap',
    wordWrap: 'break-word',
  } as object,
  oneLine: {
    // Lets the text shrink in a row. `overflow: hidden` implies this, but `clip` doesn't.
    minWidth: 0,
    maxWidth: '100%',
    ...clipping,
    textOverflow: 'ellipsis',
    whiteSpace: 'nowrap',
    wordWrap: 'normal',
  } as object,
  lines: {
    display: '-webkit-box',
    maxWidth: '100%',
    // Keeps the text's shadow visible at the sides.
    overflowX: 'visible',
    overflowY: 'clip',
    textOverflow: 'ellipsis',
    WebkitBoxOrient: 'vertical',
  } as object,
  selectable: { userSelect: 'text' },
  notSelectable: { userSelect: 'none' },
});
