import type { DatabaseSync } from 'node:sqlite';
import type { Node as YogaNode } from 'yoga-layout';
import type { Lines } from './screen/text.ts';

/** A value that is passed between the app's engine and Node, which TypeScript can't check. */
// oxlint-disable-next-line typescript/no-explicit-any
export type Untyped = any;
export type Props = Record<string, Untyped>;
/** Functions that the app calls on the native side. */
export type Functions = Record<string, (...args: Untyped[]) => Untyped>;

export type Platform = 'android' | 'ios';
export interface Point {
  x: number;
  y: number;
}
export interface Size {
  width: number;
  height: number;
}
export type Box = Point & Size;
export type Edges = Record<'top' | 'right' | 'bottom' | 'left', number>;

/** The data that all versions of an element share. */
export interface Family {
  tag: number;
  name: string;
  handle?: Untyped;
  view?: View;
}
/** One version of an element, as created by React. */
export interface ElementNode {
  family: Family;
  props: Props;
  children: ElementNode[];
}
/** A native view on the screen. */
export interface View {
  tag: number;
  name: string;
  family: Family;
  node?: ElementNode;
  yoga: YogaNode;
  parent?: View;
  children: View[];
  props: Props;
  /** Properties that worklets have changed. */
  animatedProps: Props;
  appliedStyle?: Props;
  /** The position inside the parent view. */
  frame: Box;
  scroll: Point;
  isPlaced?: boolean;
  isRemoved?: boolean;
  isText?: boolean;
  isInput?: boolean;
  isScrollView?: boolean;
  lines?: Lines;
  reportedLines?: string;
  /** Only for text fields: the current text, the last text from the app, and the number of changes by the user. */
  text: string;
  textFromApp?: string;
  eventCount: number;
}

export type Permission = 'camera' | 'microphone' | 'photos' | 'contacts' | 'notifications';

/** The data that is stored on the phone. To restart the app, start a phone with the same object. */
export interface Storage {
  secrets: Map<string, string>;
  items?: Record<string, string>;
  /** The paths of the files in the photo library. */
  photos?: string[];
  /** Permissions that the user grants only when asked, or refuses. All others are already granted. */
  permissions?: Map<Permission, 'whenAsked' | 'refused'>;
  database?: DatabaseSync;
}
