import type { SeededRandom } from '../../../backend/src/SeededRandom.ts';

/** The area to draw on. Drawings adapt to any format without stretching, because sizes depend on the shorter side. */
export interface Canvas {
  random: SeededRandom;
  width: number;
  height: number;
  /** The shorter side. */
  unit: number;
  /** The time from 0 to 1. At 1, everything that moves is back at its start, so that a video can loop. */
  moment: number;
}

export type Draw = (canvas: Canvas) => string;

/** Rounds to one decimal, which is precise enough for pictures. */
export const n = (value: number) => Math.round(value * 10) / 10;

export const disc = (x: number, y: number, radius: number, fill: string, more = '') =>
  `<circle cx="${n(x)}" cy="${n(y)}" r="${n(radius)}" fill="${fill}" ${more}/>`;

export const oval = (x: number, y: number, rx: number, ry: number, fill: string, more = '') =>
  `<ellipse cx="${n(x)}" cy="${n(y)}" rx="${n(rx)}" ry="${n(ry)}" fill="${fill}" ${more}/>`;

export const box = (
  x: number,
  y: number,
  width: number,
  height: number,
  fill: string,
  radius = 0,
  more = '',
) =>
  `<rect x="${n(x)}" y="${n(y)}" width="${n(width)}" height="${n(height)}" rx="${n(radius)}" fill="${fill}" ${more}/>`;

export const shape = (d: string, fill: string, more = '') => `<path d="${d}" fill="${fill}" ${more}/>`;

export const line = (d: string, stroke: string, width: number, more = '') =>
  `<path d="${d}" fill="none" stroke="${stroke}" stroke-width="${n(width)}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;

/** Places content that was drawn around 0 0. */
export const put = (x: number, y: number, scale: number, content: string, turn = 0) =>
  `<g transform="translate(${n(x)} ${n(y)})${turn ? ` rotate(${n(turn)})` : ''} scale(${Math.round(scale * 1000) / 1000})">${content}</g>`;

export const times = <Item>(count: number, make: (i: number) => Item): Item[] =>
  Array.from({ length: count }, (_, i) => make(i));

/** From top to bottom, or from the middle outwards. */
export const gradient = (id: string, colors: string[], kind: 'down' | 'round' = 'down') => {
  const stops = colors.map(
    (color, i) => `<stop offset="${n((i / (colors.length - 1)) * 100)}%" stop-color="${color}"/>`,
  );
  return kind === 'down'
    ? `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${stops.join('')}</linearGradient>`
    : `<radialGradient id="${id}">${stops.join('')}</radialGradient>`;
};

export const ground = ({ width, height }: Canvas, fill: string) => box(0, 0, width, height, fill);

/** The centers of cells that cover the canvas, about `size` wide. `shifted` moves every second row by half a cell. */
export function cells({ width, height }: Canvas, size: number, shifted = false) {
  const columns = Math.max(1, Math.round(width / size));
  const step = width / columns;
  const rows = Math.ceil(height / step);
  const top = (height - rows * step) / 2;
  return times(rows, (row) =>
    times(columns + (shifted && row % 2 ? 1 : 0), (column) => ({
      x: (column + (shifted && row % 2 ? 0 : 0.5)) * step,
      y: top + (row + 0.5) * step,
      step,
      row,
      column,
    })),
  ).flat();
}

/** A point on a circle around 0 0. `turn` is 0 to 1. */
export const around = (radius: number, turn: number): [number, number] => [
  n(radius * Math.cos(turn * 2 * Math.PI)),
  n(radius * Math.sin(turn * 2 * Math.PI)),
];

export const boxPath = (x: number, y: number, width: number, height: number) =>
  `M${n(x)} ${n(y)}h${n(width)}v${n(height)}h${n(-width)}z`;

export const ovalPath = (x: number, y: number, rx: number, ry = rx) =>
  `M${n(x - rx)} ${n(y)}a${n(rx)} ${n(ry)} 0 1 0 ${n(2 * rx)} 0a${n(rx)} ${n(ry)} 0 1 0 ${n(-2 * rx)} 0z`;

/** Scales a path of relative steps. It must not contain arcs. */
export const stamp = (x: number, y: number, size: number, steps: string) =>
  `M${n(x)} ${n(y)}${steps.replace(/-?[\d.]+/g, (step) => ` ${n(Number(step) * size)}`)}`;

/** Joins shapes of the same color, because a browser draws one long path much faster than a hundred short ones. */
export class Brushes {
  #paths = new Map<string, string>();

  paint(fill: string, path: string) {
    this.#paths.set(fill, (this.#paths.get(fill) ?? '') + path);
  }

  /** In the order in which the colors were first used. */
  drawn = () => [...this.#paths].map(([fill, path]) => shape(path, fill)).join('');
}
