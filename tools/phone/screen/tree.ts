// Creates and updates the tree of views from React's elements.
import yoga, { Errata } from 'yoga-layout';
import type { Edges, ElementNode, Family, Size, View } from '../types.ts';
import type { Events } from './events.ts';
import {
  createMeasureFunction,
  inlineViewsOf,
  inputRunsOf,
  inputTextOf,
  isTextView,
  textRunsOf,
} from './textRuns.ts';
import { applyStyles } from './styles.ts';
import { breakLines } from './text.ts';

const inputViewNames = new Set([
  'AndroidTextInput',
  'RCTSinglelineTextInputView',
  'RCTMultilineTextInputView',
]);
const scrollViewNames = new Set(['RCTScrollView', 'AndroidHorizontalScrollView']);

interface Options {
  size: Size;
  insets: Edges;
  density: number;
  send: Events['send'];
}
export type Tree = ReturnType<typeof createTree>;

export function createTree({ size, insets, density, send }: Options) {
  const config = yoga.Config.create();
  // Keeps Yoga's older, less standard layout behavior, which React Native layouts can depend on.
  config.setErrata(Errata.All);
  config.setPointScaleFactor(density);
  const viewsByTag = new Map<number, View>();
  /** Text fields that the last change has added. */
  const newInputs: View[] = [];

  function mount(node: ElementNode, parent?: View): View {
    // The view is stored in the family, which all versions of an element share. A new version
    // therefore updates the same view and Yoga node, and keeps state such as the scroll position
    // and typed text.
    const view = (node.family.view ??= createView(node.family));
    view.parent = parent;
    // A view that was removed earlier may be mounted again, so both this mark and the entry by tag
    // are restored.
    view.isRemoved = false;
    viewsByTag.set(view.tag, view);
    // The same node object means that nothing below it has changed, so the whole subtree is
    // skipped. The parent is set before this because an unchanged element can still get a new one.
    if (view.node === node) return view;
    const isNew = !view.node;
    view.node = node;
    view.props = node.props;
    restyle(view);
    // Must come before the branches below: it sets the flags that they check, and the measure
    // function that Yoga requires for markDirty.
    if (isNew) initializeView(view, node);
    if (view.isText) {
      view.lines = undefined;
      // These views aren't inserted into the Yoga tree, because a Yoga node with a measure
      // function can't have children.
      view.children = inlineViewsOf(node).map((child) => mount(child, view));
      view.yoga.markDirty();
    } else if (view.isInput) updateInputText(view, node);
    else mountChildren(view, node);
    return view;
  }

  const createView = (family: Family): View => ({
    tag: family.tag,
    name: family.name,
    family,
    yoga: yoga.Node.create(config),
    props: {},
    animatedProps: {},
    children: [],
    frame: { x: 0, y: 0, width: 0, height: 0 },
    scroll: { x: 0, y: 0 },
    text: '',
    eventCount: 0,
  });

  function restyle(view: View) {
    const oldStyle = view.appliedStyle ?? {};
    // Animated values win over React's and survive a new version of the element: with opacity 1 in
    // the props and 0.5 from an animation, 0.5 is applied.
    view.appliedStyle = { ...view.props, ...view.animatedProps };
    applyStyles(view.yoga, oldStyle, view.appliedStyle);
  }

  /** Sets up a new view according to its kind, which never changes. */
  function initializeView(view: View, { props }: ElementNode) {
    view.isText = isTextView(view.name);
    view.isInput = inputViewNames.has(view.name);
    view.isScrollView = scrollViewNames.has(view.name);
    if (view.isText)
      view.yoga.setMeasureFunc(
        createMeasureFunction(density, (maxWidth) =>
          breakLines(textRunsOf(view.node!), maxWidth, view.props.numberOfLines),
        ),
      );
    if (view.isInput) {
      newInputs.push(view);
      view.text = view.textFromApp = inputTextOf(view.node!);
      view.yoga.setMeasureFunc(
        createMeasureFunction(density, (maxWidth) => {
          // A single-line field is measured without a width limit, so its text doesn't wrap. The
          // measure function still caps the result at the available width.
          const isMultiline = view.props.multiline || view.name === 'RCTMultilineTextInputView';
          return breakLines(inputRunsOf(view), isMultiline ? maxWidth : Infinity);
        }),
      );
    }
    if (view.name === 'RNCSafeAreaProvider')
      setTimeout(() => send(view, 'topInsetsChange', { insets, frame: { x: 0, y: 0, ...size } }), 0);
    if (view.name === 'ViewManagerAdapter_ExpoCamera') setTimeout(() => send(view, 'topCameraReady'), 0);
    // Read only when the view is created, so a later contentOffset doesn't move the view here.
    const { x = 0, y = 0 } = props.contentOffset ?? {};
    view.scroll = { x, y };
  }

  /** Updates the field with a text from the app, unless the user has typed something that the app doesn't know yet. */
  function updateInputText(view: View, node: ElementNode) {
    const text = inputTextOf(node);
    // After two changes by the user, eventCount is 2. A new text from the app that knows of only
    // one change is ignored, while one with count 2 replaces the typed text.
    if (text !== view.textFromApp && (node.props.mostRecentEventCount ?? 0) >= view.eventCount)
      view.text = text;
    view.textFromApp = text;
    view.yoga.markDirty();
  }

  function mountChildren(view: View, node: ElementNode) {
    const children = node.children
      .filter(({ family }) => family.name !== 'RCTRawText')
      .map((child) => mount(child, view));
    // Compares identity and order. If both are the same, the Yoga tree stays untouched, as the
    // children have already updated themselves in mount.
    const isSame =
      children.length === view.children.length && children.every((child, i) => child === view.children[i]);
    if (isSame) return;
    // All old children are detached first, so that index i below is valid while the new ones are
    // inserted in order.
    for (const child of view.children) if (child.yoga.getParent()) view.yoga.removeChild(child.yoga);
    for (const child of view.children) if (!children.includes(child)) remove(child, view);
    children.forEach((child, i) => {
      // A child that moved here may still be attached to its former parent, and Yoga allows only
      // one parent per node.
      child.yoga.getParent()?.removeChild(child.yoga);
      view.yoga.insertChild(child.yoga, i);
    });
    view.children = children;
  }

  function remove(view: View, parent: View) {
    // A child that has already been mounted under another parent has moved, so it must stay
    // registered with its subtree.
    if (view.parent !== parent) return;
    view.isRemoved = true;
    viewsByTag.delete(view.tag);
    for (const child of view.children) remove(child, view);
  }

  return {
    root: undefined as View | undefined,
    newInputs,
    mount,
    restyle,
    viewOf(node: ElementNode | number | undefined) {
      // A family keeps its view after removal, so a lookup by node can find a removed view, which
      // the next line rejects.
      const view = typeof node === 'number' ? viewsByTag.get(node) : node?.family?.view;
      return view && !view.isRemoved ? view : undefined;
    },
  };
}
