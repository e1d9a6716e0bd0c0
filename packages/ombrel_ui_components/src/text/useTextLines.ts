import { useWindowDimensions, type TextProps } from 'react-native';

/**
 * Tells into which lines a text was broken, each time it is drawn. Give what it answers to the text. Phones report
 * the lines by themselves; the browser has to know when to look, and after how many lines to stop.
 */
export function useTextLines(
  onLines: (lines: string[]) => void,
  _drawn: string,
  _maxLines: number,
): Pick<TextProps, 'onTextLayout'> {
  return { onTextLayout: ({ nativeEvent }) => onLines(nativeEvent.lines.map(({ text }) => text)) };
}

/** Changes whenever texts may break into other lines than before. */
export function useLineBreaks(): string {
  return `${useWindowDimensions().width}`;
}
