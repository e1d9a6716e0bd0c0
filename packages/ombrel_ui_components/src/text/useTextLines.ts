import { useWindowDimensions, type TextProps } from 'react-native';

/**
 * Reports the lines of a text each time it renders. Pass the returned props to the text. The other two parameters are
 * for browsers, which must measure the lines: when to measure, and after how many lines to stop.
 */
export function useTextLines(
  onLines: (lines: string[]) => void,
  _measureKey: string,
  _maxLines: number,
): Pick<TextProps, 'onTextLayout'> {
  return { onTextLayout: ({ nativeEvent }) => onLines(nativeEvent.lines.map(({ text }) => text)) };
}

/** Returns a value that changes whenever texts may wrap differently. */
export function useLineBreakKey(): string {
  return `${useWindowDimensions().width}`;
}
