// Creates and updates the tree of views from React's elements.
import engine, { Errata } from 'yoga-layout';
import type { Edges, ElementNode, Family, Size, View } from '../types.ts';
import type { Events } from './events.ts';
import { inlineViews, isTextName, measuredBy, runsOf, runsOfInput, textOfInput } from './runs.ts';
import { applyStyles } from './styles.ts';
import { breakLines } from './text.ts';

const inputNames = new Set(['AndroidTextInput', 'RCTSinglelineTextInputView', 'RCTMultilineTextInputView']);
const scrollNames = new Set(['RCTScrollView', 'AndroidHorizontalScrollView']);

interface Options {
  size: Size;
  insets: Edges;
  density: number;
  send: Events['send'];
}
export type Tree = ReturnType<typeof createTree>;

export function createTree({ size, insets, density, send }: Options) {
  const config = engine.Config.create();
  config.setErrata(Errata.All);
  config.setPointScaleFactor(density);
  const byTag = new Map<number, View>();
  /** Text fields that the last change has added. */
  const newInputs: View[] = [];

  function mount(node: ElementNode, parent?: View): View {
    const view = (node.family.view ??= createView(node.family));
    view.parent = parent;
    view.isGone = false;
    byTag.set(view.tag, view);
    if (view.node === node) return view;
    const isNew = !view.node;
    view.node = node;
    view.props = node.props;
    restyle(view);
    if (isNew) prepare(view, node);
    if (view.isText) {
      view.lines = undefined;
      view.children = inlineViews(node).map((child) => mount(child, view));
      view.yoga.markDirty();
    } else if (view.isInput) takeText(view, node);
    else mountChildren(view, node);
    return view;
  }

  const createView = (family: Family): View => ({
    tag: family.tag,
    name: family.name,
    family,
    yoga: engine.Node.create(config),
    props: {},
    animated: {},
    children: [],
    frame: { x: 0, y: 0, width: 0, height: 0 },
    scroll: { x: 0, y: 0 },
    text: '',
    eventCount: 0,
  });

  function restyle(view: View) {
    const before = view.styled ?? {};
    view.styled = { ...view.props, ...view.animated };
    applyStyles(view.yoga, before, view.styled);
  }

  /** Sets everything about a new view that never changes. */
  function prepare(view: View, { props }: ElementNode) {
    view.isText = isTextName(view.name);
    view.isInput = inputNames.has(view.name);
    view.isScroll = scrollNames.has(view.name);
    if (view.isText)
      view.yoga.setMeasureFunc(
        measuredBy(density, (room) => breakLines(runsOf(view.node!), room, view.props.numberOfLines)),
      );
    if (view.isInput) {
      newInputs.push(view);
      view.text = view.given = textOfInput(view.node!);
      view.yoga.setMeasureFunc(
        measuredBy(density, (room) => {
          const isMultiline = view.props.multiline || view.name === 'RCTMultilineTextInputView';
          return breakLines(runsOfInput(view), isMultiline ? room : Infinity);
        }),
      );
    }
    if (view.name === 'RNCSafeAreaProvider')
      setTimeout(() => send(view, 'topInsetsChange', { insets, frame: { x: 0, y: 0, ...size } }), 0);
    if (view.name === 'ViewManagerAdapter_ExpoCamera') setTimeout(() => send(view, 'topCameraReady'), 0);
    const { x = 0, y = 0 } = props.contentOffset ?? {};
    view.scroll = { x, y };
  }

  /** Updates the field with a text from the app, unless the user has typed something that the app doesn't know yet. */
  function takeText(view: View, node: ElementNode) {
    const text = textOfInput(node);
    if (text !== view.given && (node.props.mostRecentEventCount ?? 0) >= view.eventCount) view.text = text;
    view.given = text;
    view.yoga.markDirty();
  }

  function mountChildren(view: View, node: ElementNode) {
    const children = node.children
      .filter(({ family }) => family.name !== 'RCTRawText')
      .map((child) => mount(child, view));
    const isSame =
      children.length === view.children.length && children.every((child, i) => child === view.children[i]);
    if (isSame) return;
    for (const child of view.children) if (child.yoga.getParent()) view.yoga.removeChild(child.yoga);
    for (const child of view.children) if (!children.includes(child)) remove(child, view);
    children.forEach((child, i) => {
      child.yoga.getParent()?.removeChild(child.yoga);
      view.yoga.insertChild(child.yoga, i);
    });
    view.children = children;
  }

  function remove(view: View, parent: View) {
    if (view.parent !== parent) return;
    view.isGone = true;
    byTag.delete(view.tag);
    for (const child of view.children) remove(child, view);
  }

  return {
    root: undefined as View | undefined,
    newInputs,
    mount,
    restyle,
    viewOf(node: ElementNode | number | undefined) {
      const view = typeof node === 'number' ? byTag.get(node) : node?.family?.view;
      return view && !view.isGone ? view : undefined;
    },
  };
}
