// The C++ functions of React Native's renderer "Fabric", with which React creates, shows and measures elements.
import type { Runtime } from '../runtime.ts';
import type { ElementNode, Family, Functions, Props, Size, Untyped } from '../types.ts';
import type { Events } from './events.ts';
import { boxOf, isWithin } from './positions.ts';
import { scrollLimitsOf } from './scrolling.ts';
import type { Tree } from './tree.ts';

interface Options {
  app: Runtime;
  size: Size;
  tree: Tree;
  events: Events;
  layOut: () => void;
  dispatchCommand: (node: ElementNode, command: string, args?: Untyped[]) => void;
  onCommit: () => void;
  reportThrownError: (error: unknown) => void;
}

/**
 * Stands in for the box of an element without a view, so that measuring it gives zeros instead of
 * an error.
 */
const emptyBox = { x: 0, y: 0, width: 0, height: 0 };
/**
 * 16 is also the value that `events.priority` returns before the first event.
 */
const priorities = {
  unstable_DefaultEventPriority: 16,
  unstable_DiscreteEventPriority: 1,
  unstable_ContinuousEventPriority: 4,
  unstable_IdleEventPriority: 32,
};

/**
 * Clones share the family object, so the view and handle stored on it can be reached from each
 * version of an element. The children array isn't copied here; callers must pass one that no other
 * node uses.
 */
const createNode = (family: Family, props: Props, children: ElementNode[]) => ({
  family,
  props,
  children,
  REANIMATED_MAGIC_KEY: true,
});
/**
 * A change to null or undefined removes the property: { color: 'red', opacity: 1 } with { color:
 * null } gives { opacity: 1 }. Neither argument is modified.
 */
function mergeProps(props: Props, changes: Props) {
  const merged: Props = { ...props, ...changes };
  for (const key in merged) if (merged[key] === null || merged[key] === undefined) delete merged[key];
  return merged;
}

/** Elements are immutable. To change one, React clones it with the differences. */
const elementFunctions: Functions = {
  createNode: (tag, name, _rootTag, props, handle) =>
    createNode({ tag, name, handle }, mergeProps({}, props), []),
  // The array is copied because `appendChild` pushes into it; otherwise, an append to the clone
  // would also change the original.
  cloneNode: (node) => createNode(node.family, node.props, [...node.children]),
  cloneNodeWithNewChildren: (node, children) => createNode(node.family, node.props, [...(children ?? [])]),
  cloneNodeWithNewProps: (node, props) =>
    createNode(node.family, mergeProps(node.props, props), [...node.children]),
  // With two arguments, the second one holds the properties and the clone starts without children.
  // With three, the children come first, then the properties.
  cloneNodeWithNewChildrenAndProps: (node, childrenOrProps, newProps) => {
    const [children, props] = newProps === undefined ? [[], childrenOrProps] : [childrenOrProps, newProps];
    return createNode(node.family, mergeProps(node.props, props), [...children]);
  },
  // Changes the parent in place, unlike the clone functions, so it suits nodes that were just
  // created or cloned.
  appendChild(parent, child) {
    parent.children.push(child);
    return parent;
  },
  // A child set is a plain array. `completeRoot` uses it as the children of the root.
  createChildSet: () => [],
  appendChildToSet: (set, child) => void set.push(child),
};

export function createFabric({
  app,
  size,
  tree,
  events,
  layOut,
  dispatchCommand,
  onCommit,
  reportThrownError,
}: Options) {
  const { viewOf } = tree;
  let rootFamily: Family | undefined;

  const measureFunctions: Functions = {
    // Passes the position relative to the parent first, then the size, then the position in the
    // window.
    measure(node, callback) {
      const view = viewOf(node);
      const { x, y, width, height } = view ? boxOf(view) : emptyBox;
      callback(view?.frame.x ?? 0, view?.frame.y ?? 0, width, height, x, y);
    },
    measureInWindow(node, callback) {
      const view = viewOf(node);
      const { x, y, width, height } = view ? boxOf(view) : emptyBox;
      callback(x, y, width, height);
    },
    // Both boxes leave out transforms and scrolling, so the difference is the pure layout offset.
    // A row at y = 30 in a list at y = 100 gives 130 - 100 = 30, however far the list is scrolled.
    measureLayout(node, ancestorNode, onFail, onSuccess) {
      const [view, ancestor] = [viewOf(node), viewOf(ancestorNode)];
      if (!view || !ancestor || !isWithin(view, ancestor)) return onFail();
      const [viewBox, ancestorBox] = [boxOf(view, false), boxOf(ancestor, false)];
      onSuccess(viewBox.x - ancestorBox.x, viewBox.y - ancestorBox.y, viewBox.width, viewBox.height);
    },
    // If `withTransform` is undefined, the default of `boxOf` applies, which includes transforms
    // and scrolling.
    getBoundingClientRect(node, withTransform) {
      const view = viewOf(node);
      if (!view) return app.copy([0, 0, 0, 0]);
      const { x, y, width, height } = boxOf(view, withTransform);
      return app.copy([x, y, width, height]);
    },
  };

  const uiManager: Functions = {
    ...elementFunctions,
    ...measureFunctions,
    completeRoot(rootTag, set) {
      // The order matters: `layOut` works on the new `tree.root`, and the commit listeners expect
      // finished positions. An error in any step goes to `reportThrownError` instead of into
      // React, and skips the steps after it.
      try {
        // Created at the first commit and then reused, so the root keeps its identity while its
        // node is new each time.
        rootFamily ??= { tag: rootTag, name: 'RootView' };
        tree.root = tree.mount(createNode(rootFamily, { ...size }, set));
        layOut();
        onCommit();
      } catch (error) {
        reportThrownError(error);
      }
    },
    registerEventHandler: events.setDispatcher,
    // Changes the view directly, without a new element. The style must be updated before the
    // layout is computed from it.
    setNativeProps(node, props) {
      const view = viewOf(node);
      if (!view) return;
      // The current text of a field is kept in `view.text`, apart from the properties, so it has
      // to be set separately.
      if (view.isInput && typeof props.text === 'string') view.text = props.text;
      view.props = mergeProps(view.props, props);
      tree.restyle(view);
      layOut();
    },
    dispatchCommand,
    sendAccessibilityEvent() {},
    // Layout changes aren't animated, so the animation counts as finished at once.
    configureNextLayoutAnimation: (_, done) => done?.(),
    findShadowNodeByTag_DEPRECATED: (tag) => viewOf(tag)?.node ?? null,
    findNodeAtPoint: (_, x, y, callback) => callback(null),
    compareDocumentPosition: () => 0,
    setIsJSResponder() {},
    unstable_getCurrentEventPriority: events.priority,
  };

  const dom: Functions = {
    ...uiManager,
    isConnected: (node) => Boolean(viewOf(node)),
    getTagName: (node) => `RN:${node.family.name}`,
    getInnerSize: (node) => app.copy([viewOf(node)?.frame.width ?? 0, viewOf(node)?.frame.height ?? 0]),
    getScrollPosition: (node) => app.copy([viewOf(node)?.scroll.x ?? 0, viewOf(node)?.scroll.y ?? 0]),
    getScrollSize(node) {
      const view = viewOf(node);
      const { width, height } = view ? scrollLimitsOf(view).content : emptyBox;
      return app.copy([width, height]);
    },
    // Gives null for the topmost elements, because the family of the root has no handle.
    getParentNode: (node) => viewOf(node)?.parent?.family.handle ?? null,
    getChildNodes: () => app.copy([]),
    linkRootNode: () => null,
  };

  return { uiManager: { ...uiManager, ...priorities }, dom };
}
