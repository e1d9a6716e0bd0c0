import type { SeededRandom } from '../../../backend/src/SeededRandom.ts';

/** The area to draw on. Drawings adapt to any format without stretching, because sizes depend on the shorter side. */
export interface Canvas {
  random: SeededRandom;
  width: number;
  height: number;
  /** The shorter side. */
  unit: number;
  /** The time from 0 to 1. At 1, everything that moves is back at its start, so that a video can loop. */
  time: number;
}

export type Draw = (canvas: Canvas) => string;

/** Rounds to one decimal, which is precise enough for pictures. */
export const round = (value: number) => Math.round(value * 10) / 10;

export const disc = (x: number, y: number, radius: number, fill: string, attributes = '') =>
  `<circle cx="${round(x)}" cy="${round(y)}" r="${round(radius)}" fill="${fill}" ${attributes}/>`;

export const oval = (x: number, y: number, rx: number, ry: number, fill: string, attributes = '') =>
  `<ellipse cx="${round(x)}" cy="${round(y)}" rx="${round(rx)}" ry="${round(ry)}" fill="${fill}" ${attributes}/>`;

export const box = (
  x: number,
  y: number,
  width: number,
  height: number,
  fill: string,
  radius = 0,
  attributes = '',
) =>
  `<rect x="${round(x)}" y="${round(y)}" width="${round(width)}" height="${round(height)}" rx="${round(radius)}" fill="${fill}" ${attributes}/>`;

export const shape = (d: string, fill: string, attributes = '') =>
  `<path d="${d}" fill="${fill}" ${attributes}/>`;

export const line = (d: string, stroke: string, width: number, attributes = '') =>
  `<path d="${d}" fill="none" stroke="${stroke}" stroke-width="${round(width)}" stroke-linecap="round" stroke-linejoin="round" ${attributes}/>`;

/** Moves, rotates and scales content that was drawn around 0 0. */
export const place = (x: number, y: number, scale: number, content: string, degrees = 0) =>
  `<g transform="translate(${round(x)} ${round(y)})${degrees ? ` rotate(${round(degrees)})` : ''} scale(${Math.round(scale * 1000) / 1000})">${content}</g>`;

export const times = <Item>(count: number, make: (i: number) => Item): Item[] =>
  Array.from({ length: count }, (_, i) => make(i));

/** From top to bottom ("down"), or from the middle outwards ("round"). */
export const gradient = (id: string, colors: string[], kind: 'down' | 'round' = 'down') => {
  const stops = colors.map(
    (color, i) => `<stop offset="${round((i / (colors.length - 1)) * 100)}%" stop-color="${color}"/>`,
  );
  return kind === 'down'
    ? `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${stops.join('')}</linearGradient>`
    : `<radialGradient id="${id}">${stops.join('')}</radialGradient>`;
};

export const background = ({ width, height }: Canvas, fill: string) => box(0, 0, width, height, fill);

/** Returns the centers of cells that cover the canvas, each about `size` wide. `isShifted` moves every second row. */
export function cells({ width, height }: Canvas, size: number, isShifted = false) {
  const columns = Math.max(1, Math.round(width / size));
  const step = width / columns;
  const rows = Math.ceil(height / step);
  const top = (height - rows * step) / 2;
  return times(rows, (row) =>
    times(columns + (isShifted && row % 2 ? 1 : 0), (column) => ({
      x: (column + (isShifted && row % 2 ? 0 : 0.5)) * step,
      y: top + (row + 0.5) * step,
      step,
      row,
      column,
    })),
  ).flat();
}

/** Returns a point on a circle around 0 0. `turn` is the fraction of a full turn. */
export const pointOnCircle = (radius: number, turn: number): [number, number] => [
  round(radius * Math.cos(turn * 2 * Math.PI)),
  round(radius * Math.sin(turn * 2 * Math.PI)),
];

export const boxPath = (x: number, y: number, width: number, height: number) =>
  `M${round(x)} ${round(y)}h${round(width)}v${round(height)}h${round(-width)}z`;

export const ovalPath = (x: number, y: number, rx: number, ry = rx) =>
  `M${round(x - rx)} ${round(y)}a${round(rx)} ${round(ry)} 0 1 0 ${round(2 * rx)} 0a${round(rx)} ${round(ry)} 0 1 0 ${round(-2 * rx)} 0z`;

/** Scales an SVG path of relative steps, such as "h10v5z". The path must not contain arcs. */
export const scalePath = (x: number, y: number, size: number, steps: string) =>
  `M${round(x)} ${round(y)}${steps.replace(/-?[\d.]+/g, (step) => ` ${round(Number(step) * size)}`)}`;

/** Joins shapes of the same color, because a browser draws one long path much faster than a hundred short ones. */
export class Brushes {
  #paths = new Map<string, string>();

  paint(fill: string, path: string) {
    this.#paths.set(fill, (this.#paths.get(fill) ?? '') + path);
  }

  /** Draws the colors in the order in which they were first used. */
  toSvg = () => [...this.#paths].map(([fill, path]) => shape(path, fill)).join('');
}
