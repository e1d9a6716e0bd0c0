// Splits the text of an element into pieces with a single style.
import { MeasureMode, type MeasureFunction } from 'yoga-layout';
import type { ElementNode, Props, Size, View } from '../types.ts';
import type { Run } from './text.ts';

const textViewNames = new Set(['RCTText', 'Paragraph', 'RCTSelectableText']);
const textStyleNames = [
  'color',
  'fontFamily',
  'fontSize',
  'fontWeight',
  'fontStyle',
  'lineHeight',
  'letterSpacing',
];
export const isTextView = (name: string) => textViewNames.has(name);
/**
 * Raw and virtual texts get no view of their own. Their content becomes part of the nearest text
 * view around them.
 */
const isInlineText = (name: string) => name === 'RCTRawText' || name === 'RCTVirtualText';

export function textRunsOf(node: ElementNode, inherited: Props = {}): Run[] {
  const style: Props = { ...inherited };
  // Only defined values override the inherited ones. Inside a text with fontSize 20, a nested text
  // that sets just a color keeps the 20.
  for (const key of textStyleNames) if (node.props[key] !== undefined) style[key] = node.props[key];
  return node.children.flatMap((child) => {
    if (child.family.name === 'RCTRawText')
      return [{ text: String(child.props.text ?? ''), style, owner: node.family }];
    // Nested texts are flattened into the same list, in reading order, with the style gathered so
    // far.
    if (isInlineText(child.family.name) || isTextView(child.family.name)) return textRunsOf(child, style);
    const { width = 0, height = 0 } = child.props;
    // Any other child takes up a box in the line. Its size must be numeric: '50%' becomes NaN and
    // therefore 0.
    return [{ width: Number(width) || 0, height: Number(height) || 0, node: child }];
  });
}

export const inlineViewsOf = (node: ElementNode): ElementNode[] =>
  node.children.flatMap((child) => (isInlineText(child.family.name) ? inlineViewsOf(child) : [child]));

/** The text of a field is either a property or in child elements. */
export const inputTextOf = (node: ElementNode) =>
  node.children.length > 0
    ? textRunsOf(node)
        .map((run) => run.text ?? '')
        .join('')
    : String(node.props.text ?? node.props.defaultValue ?? '');

/**
 * The space keeps the run from being empty when there is neither a text nor a placeholder.
 */
export const inputRunsOf = (view: View): Run[] => [
  { text: view.text || view.props.placeholder || ' ', style: view.props },
];

/** Returns Yoga's measure function for a text. The result is never larger than the available space. */
export function createMeasureFunction(
  density: number,
  measureText: (maxWidth: number) => Size,
): MeasureFunction {
  // Rounds up to whole physical pixels, so that the box isn't narrower than its text. With density
  // 2, 10.2 becomes 21 / 2 = 10.5.
  const roundUp = (value: number) => Math.ceil(value * density) / density;
  return (width, widthMode, height, heightMode) => {
    // In undefined mode, Yoga passes NaN as the width, so it can be used neither as a limit here
    // nor in Math.min below.
    const size = measureText(widthMode === MeasureMode.Undefined ? Infinity : width);
    return {
      width: widthMode === MeasureMode.Undefined ? roundUp(size.width) : Math.min(roundUp(size.width), width),
      height:
        heightMode === MeasureMode.Undefined ? roundUp(size.height) : Math.min(roundUp(size.height), height),
    };
  };
}
