// Splits the text of an element into pieces with a single style.
import { MeasureMode, type MeasureFunction } from 'yoga-layout';
import type { ElementNode, Props, Size, View } from '../types.ts';
import type { Run } from './text.ts';

const textNames = new Set(['RCTText', 'Paragraph', 'RCTSelectableText']);
/**
 * The properties that nested texts inherit from the text around them.
 */
const textStyles = [
  'color',
  'fontFamily',
  'fontSize',
  'fontWeight',
  'fontStyle',
  'lineHeight',
  'letterSpacing',
];
export const isTextName = (name: string) => textNames.has(name);
const isInlineText = (name: string) => name === 'RCTRawText' || name === 'RCTVirtualText';

/**
 * A nested text overrides just the styles that it sets: with size 20 in a red text of size 16, its
 * run is red with size 20. The runs keep the order of the children.
 */
export function runsOf(node: ElementNode, inherited: Props = {}): Run[] {
  const style: Props = { ...inherited };
  for (const key of textStyles) if (node.props[key] !== undefined) style[key] = node.props[key];
  return node.children.flatMap((child) => {
    if (child.family.name === 'RCTRawText')
      return [{ text: String(child.props.text ?? ''), style, owner: node.family }];
    if (isInlineText(child.family.name) || isTextName(child.family.name)) return runsOf(child, style);
    // An inline view becomes a run with a fixed size and no text. A size that isn't a number, such
    // as "50%", counts as 0.
    const { width = 0, height = 0 } = child.props;
    return [{ width: Number(width) || 0, height: Number(height) || 0, node: child }];
  });
}

/**
 * Looks through nested inline texts, but not into the views that it finds. Raw texts drop out
 * because they have no children.
 */
export const inlineViews = (node: ElementNode): ElementNode[] =>
  node.children.flatMap((child) => (isInlineText(child.family.name) ? inlineViews(child) : [child]));

/** The text of a field is either a property or in child elements. */
export const textOfInput = (node: ElementNode) =>
  node.children.length > 0
    ? runsOf(node)
        .map((run) => run.text ?? '')
        .join('')
    : String(node.props.text ?? node.props.defaultValue ?? '');

/**
 * The space at the end gives an empty field without a placeholder something to measure.
 */
export const runsOfInput = (view: View): Run[] => [
  { text: view.text || view.props.placeholder || ' ', style: view.props },
];

/** Returns Yoga's measure function for a text. The result is never larger than the available space. */
export function measuredBy(density: number, textIn: (room: number) => Size): MeasureFunction {
  // Rounds up to whole physical pixels, so the text isn't given less room than it needs. With a
  // density of 3, 10.1 becomes 31 / 3, about 10.33.
  const up = (value: number) => Math.ceil(value * density) / density;
  return (width, widthMode, height, heightMode) => {
    // Without a width limit, the text is measured with infinite room, so its width doesn't force a
    // line break.
    const text = textIn(widthMode === MeasureMode.Undefined ? Infinity : width);
    return {
      width: widthMode === MeasureMode.Undefined ? up(text.width) : Math.min(up(text.width), width),
      height: heightMode === MeasureMode.Undefined ? up(text.height) : Math.min(up(text.height), height),
    };
  };
}
