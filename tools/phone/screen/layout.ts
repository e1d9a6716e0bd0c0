// Computes the position of each view, and notifies the app of changes.
import { Direction, Edge } from 'yoga-layout';
import type { Platform, Size, View } from '../types.ts';
import type { Events } from './events.ts';
import { textRunsOf } from './textRuns.ts';
import { findAnchor, type Scrolling } from './scrolling.ts';
import { breakLines, type Lines } from './text.ts';
import type { Tree } from './tree.ts';

interface Options {
  platform: Platform;
  size: Size;
  tree: Tree;
  send: Events['send'];
  keepScrollPosition: Scrolling['keepScrollPosition'];
}

export function createLayout({ platform, size, tree, send, keepScrollPosition }: Options) {
  // Goes from a view down to its children and collects the views whose frame is new or different.
  // Events wait until the whole tree is placed.
  function place(view: View, changed: View[]) {
    const isNew = !view.isPlaced;
    // Yoga flags the nodes that it has laid out again. Without a flag, the whole subtree is
    // skipped, unless the view has never been placed. The flag stays set until `markLayoutSeen`
    // clears it.
    if (!isNew && !view.yoga.hasNewLayout()) return;
    view.yoga.markLayoutSeen();
    const { left: x, top: y, width, height } = view.yoga.getComputedLayout();
    const { frame } = view;
    // The old height and the anchor must be read before the frame is replaced and the children
    // move, because `keepScrollPosition` compares them with the new state.
    const oldHeight = frame.height;
    const anchor = findAnchor(view);
    const isChanged = x !== frame.x || y !== frame.y || width !== frame.width || height !== frame.height;
    view.isPlaced = true;
    if (isNew || isChanged) {
      view.frame = { x, y, width, height };
      changed.push(view);
    }
    if (view.isText) placeText(view);
    else for (const child of view.children) place(child, changed);
    // This comes after the children because the scroll limits depend on the new frame of the
    // content.
    if (view.isScrollView) keepScrollPosition(view, oldHeight, anchor);
  }

  function placeText(view: View) {
    const padding = (edge: Edge) => view.yoga.getComputedPadding(edge) + view.yoga.getComputedBorder(edge);
    const left = padding(Edge.Left);
    const width = view.frame.width - left - padding(Edge.Right);
    // The extra 0.5 is slack for rounding. A view 100 wide with a padding of 8 on both sides
    // breaks its lines at 84.5.
    view.lines = breakLines(textRunsOf(view.node!), width + 0.5, view.props.numberOfLines);
    placeInlineViews(view.lines, left, padding(Edge.Top));
    if (view.props.onTextLayout) reportLines(view, view.lines);
  }

  function placeInlineViews({ lines }: Lines, left: number, top: number) {
    let y = top;
    for (const line of lines) {
      let x = left;
      for (const part of line.parts) {
        const inlineView = part.node?.family.view;
        if (inlineView) {
          // Lays out the inline view as a root of its own, in the space that its run reserves in
          // the line.
          inlineView.yoga.calculateLayout(part.width, part.height, Direction.LTR);
          // The list is discarded, so `layOut` sends no event for inline views.
          place(inlineView, []);
          // `place` has set the position from the separate layout, so it is replaced here. The
          // view stands on the bottom of the line: with a line height of 20 and a view height of
          // 12, it starts 8 below the top of the line.
          inlineView.frame = { ...inlineView.frame, x, y: y + line.height - part.height };
        }
        x += part.width;
      }
      y += line.height;
    }
  }

  function reportLines(view: View, { lines: brokenLines }: Lines) {
    let top = 0;
    const lineEvents = brokenLines.map(({ text, trimmedWidth: width, height }) => {
      // `top` already points below the line here, hence `top - height` as its position: two lines
      // of 20 get y = 0 and y = 20.
      top += height;
      const heights = { ascender: 0, descender: 0, capHeight: 0, xHeight: 0 };
      return { text, x: 0, y: top - height, width, height, ...heights };
    });
    // iOS reports only the lines that fit into the view.
    const lines =
      platform === 'ios'
        ? lineEvents.filter((line) => line.y + line.height <= view.frame.height + 1)
        : lineEvents;
    // The same lines aren't reported twice, so a handler that causes another layout without
    // changing them isn't called again.
    const key = JSON.stringify(lines);
    if (key !== view.reportedLines) send(view, 'topTextLayout', { lines });
    view.reportedLines = key;
  }

  return function layOut() {
    if (!tree.root) return;
    tree.root.yoga.calculateLayout(size.width, size.height, Direction.LTR);
    const changed: View[] = [];
    place(tree.root, changed);
    // Sent after the whole pass, so a handler that measures other views finds their new positions.
    for (const view of changed) if (view.props.onLayout) send(view, 'topLayout', { layout: view.frame });
  };
}
