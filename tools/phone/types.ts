import type { DatabaseSync } from 'node:sqlite';
import type { Node as YogaNode } from 'yoga-layout';
import type { Lines } from './screen/text.ts';

/** What passes between the app's engine and this side: no type check reaches across. */
// oxlint-disable-next-line typescript/no-explicit-any
export type Loose = any;
export type Props = Record<string, Loose>;
/** Functions that the app calls on the native side. */
export type Functions = Record<string, (...args: Loose[]) => Loose>;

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

/** What all versions of one element share. */
export interface Family {
  tag: number;
  name: string;
  handle?: Loose;
  view?: View;
}
/** One version of an element, as React made it. */
export interface ElementNode {
  family: Family;
  props: Props;
  children: ElementNode[];
}
/** What stands on the screen. */
export interface View {
  tag: number;
  name: string;
  family: Family;
  node?: ElementNode;
  yoga: YogaNode;
  parent?: View;
  children: View[];
  props: Props;
  /** What worklets have changed. */
  animated: Props;
  styled?: Props;
  /** In its parent. */
  frame: Box;
  scroll: Point;
  isPlaced?: boolean;
  isGone?: boolean;
  isText?: boolean;
  isInput?: boolean;
  isScroll?: boolean;
  lines?: Lines;
  sentLines?: string;
  /** Of a field: what it holds, what the app last gave it, and how often it was changed. */
  text: string;
  given?: string;
  eventCount: number;
}

export type Permission = 'camera' | 'microphone' | 'photos' | 'contacts' | 'notifications';

/** What is on the phone already; a second start with the same one is the app opened again. */
export interface Storage {
  secrets: Map<string, string>;
  items?: Record<string, string>;
  /** Files to choose as photos. */
  photos?: string[];
  /** What the person allows once they are asked, or refuses. All else they have allowed before. */
  permissions?: Map<Permission, 'whenAsked' | 'refused'>;
  database?: DatabaseSync;
}
