// The C++ functions of React Native's renderer "Fabric", with which React creates, shows and measures elements.
import type { Runtime } from '../runtime.ts';
import type { ElementNode, Family, Functions, Loose, Props, Size } from '../types.ts';
import type { Events } from './events.ts';
import { boxOf, isWithin } from './positions.ts';
import { limits } from './scrolling.ts';
import type { Tree } from './tree.ts';

interface Options {
  app: Runtime;
  size: Size;
  tree: Tree;
  events: Events;
  layOut: () => void;
  dispatchCommand: (node: ElementNode, command: string, args?: Loose[]) => void;
  onCommit: () => void;
  report: (error: unknown) => void;
}

const nowhere = { x: 0, y: 0, width: 0, height: 0 };
const priorities = {
  unstable_DefaultEventPriority: 16,
  unstable_DiscreteEventPriority: 1,
  unstable_ContinuousEventPriority: 4,
  unstable_IdleEventPriority: 32,
};

const createNode = (family: Family, props: Props, children: ElementNode[]) => ({
  family,
  props,
  children,
  REANIMATED_MAGIC_KEY: true,
});
function merged(props: Props, changes: Props) {
  const next: Props = { ...props, ...changes };
  for (const key in next) if (next[key] === null || next[key] === undefined) delete next[key];
  return next;
}

/** Elements are immutable. To change one, React clones it with the differences. */
const making: Functions = {
  createNode: (tag, name, _rootTag, props, handle) =>
    createNode({ tag, name, handle }, merged({}, props), []),
  cloneNode: (node) => createNode(node.family, node.props, [...node.children]),
  cloneNodeWithNewChildren: (node, children) => createNode(node.family, node.props, [...(children ?? [])]),
  cloneNodeWithNewProps: (node, props) =>
    createNode(node.family, merged(node.props, props), [...node.children]),
  cloneNodeWithNewChildrenAndProps: (node, second, third) => {
    const [children, props] = third === undefined ? [[], second] : [second, third];
    return createNode(node.family, merged(node.props, props), [...children]);
  },
  appendChild(parent, child) {
    parent.children.push(child);
    return parent;
  },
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
  report,
}: Options) {
  const { viewOf } = tree;
  let rootFamily: Family | undefined;

  const measuring: Functions = {
    measure(node, callback) {
      const view = viewOf(node);
      const { x, y, width, height } = view ? boxOf(view) : nowhere;
      callback(view?.frame.x ?? 0, view?.frame.y ?? 0, width, height, x, y);
    },
    measureInWindow(node, callback) {
      const view = viewOf(node);
      const { x, y, width, height } = view ? boxOf(view) : nowhere;
      callback(x, y, width, height);
    },
    measureLayout(node, relative, onFail, onSuccess) {
      const [view, base] = [viewOf(node), viewOf(relative)];
      if (!view || !base || !isWithin(view, base)) return onFail();
      const [inner, outer] = [boxOf(view, false), boxOf(base, false)];
      onSuccess(inner.x - outer.x, inner.y - outer.y, inner.width, inner.height);
    },
    getBoundingClientRect(node, withTransform) {
      const view = viewOf(node);
      if (!view) return app.copy([0, 0, 0, 0]);
      const { x, y, width, height } = boxOf(view, withTransform);
      return app.copy([x, y, width, height]);
    },
  };

  const uiManager: Functions = {
    ...making,
    ...measuring,
    completeRoot(rootTag, set) {
      try {
        rootFamily ??= { tag: rootTag, name: 'RootView' };
        tree.root = tree.mount(createNode(rootFamily, { ...size }, set));
        layOut();
        onCommit();
      } catch (error) {
        report(error);
      }
    },
    registerEventHandler: events.dispatchWith,
    setNativeProps(node, props) {
      const view = viewOf(node);
      if (!view) return;
      if (view.isInput && typeof props.text === 'string') view.text = props.text;
      view.props = merged(view.props, props);
      tree.restyle(view);
      layOut();
    },
    dispatchCommand,
    sendAccessibilityEvent() {},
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
      const { width, height } = view ? limits(view).content : nowhere;
      return app.copy([width, height]);
    },
    getParentNode: (node) => viewOf(node)?.parent?.family.handle ?? null,
    getChildNodes: () => app.copy([]),
    linkRootNode: () => null,
  };

  return { uiManager: { ...uiManager, ...priorities }, dom };
}
