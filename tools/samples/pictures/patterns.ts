/*
 * Draws three abstract patterns that fill the canvas, each in the colors of one randomly picked
 * palette. Two of them walk over the squares from `cells` and put a simple shape in each. The
 * third defines three round scales once and repeats them by reference in overlapping rows.
 */
import { background, box, type Canvas, cells, disc, type Draw, line, place, shape, times } from './canvas.ts';

/**
 * `waves` uses the first color as its light base and the next three for its scales, so a palette
 * needs at least four colors. `tiles` also paints its background in the first one.
 */
const palettes = [
  ['#f4f1de', '#e07a5f', '#3d405b', '#81b29a', '#f2cc8f'],
  ['#fff3e2', '#ef476f', '#ffd166', '#118ab2', '#073b4c'],
  ['#e8f1f2', '#13293d', '#247ba0', '#f4a259', '#bc4b51'],
  ['#f7e9ef', '#6d597a', '#b56576', '#e56b6f', '#eaac8b'],
];

/** Tiles with quarter circles and other simple shapes. */
function tiles(canvas: Canvas) {
  const { random, unit } = canvas;
  const colors = random.pick(palettes);
  const tilesSvg = cells(canvas, unit * 0.2).map(({ x, y, step }) => {
    // Separate draws, so colors may repeat. A motif in the tile's own color blends into it.
    const [tileColor, firstColor, secondColor] = [
      random.pick(colors),
      random.pick(colors),
      random.pick(colors),
    ];
    // Every motif fits the square from -50 to 50 around 0 0, so quarter turns keep it inside the
    // tile.
    const motif = random.pick([
      shape('M-50-50H50A100 100 0 0 1-50 50Z', firstColor),
      shape('M-50-50H50A100 100 0 0 1-50 50Z', firstColor) +
        shape('M-50-50H0A50 50 0 0 1-50 0Z', secondColor),
      disc(0, 0, 50, firstColor) + disc(0, 0, 24, secondColor),
      shape('M-50-50A50 50 0 0 1 50-50ZM-50 0A50 50 0 0 1 50 0Z', firstColor) +
        shape('M-50 50A50 50 0 0 1 50 50Z', secondColor),
      shape('M-50 50L50-50V50Z', firstColor),
      shape(
        'M0-50Q50-50 50 0Q0 0 0-50ZM0-50Q-50-50-50 0Q0 0 0-50ZM0 50Q50 50 50 0Q0 0 0 50ZM0 50Q-50 50-50 0Q0 0 0 50Z',
        firstColor,
      ),
    ]);
    // The extra 0.6 makes neighbouring tiles overlap slightly, which hides hairline gaps between
    // them.
    return place(x, y, (step + 0.6) / 100, box(-50, -50, 100, 100, tileColor) + motif, random.below(4) * 90);
  });
  return background(canvas, colors[0]!) + tilesSvg.join('');
}

/** Rows of overlapping circles, like waves. */
function waves(canvas: Canvas) {
  const { random, unit } = canvas;
  const [light, ...colors] = random.pick(palettes);
  // The ids `scale0` to `scale2` must match the `% 3` in the references below.
  const scales = colors.slice(0, 3).map((color, i) => {
    // With a line width of 17 and radii 26 apart, 9 of the light base shows between rings.
    const rings = [88, 62, 36].map((radius) =>
      disc(0, 0, radius, 'none', `stroke="${color}" stroke-width="17"`),
    );
    return `<g id="scale${i}">${disc(0, 0, 100, light!)}${rings.join('')}${disc(0, 0, 12, color)}</g>`;
  });
  const scaleWidth = unit * 0.37;
  // Rows are a quarter of a scale apart, so each covers much of the one above. A scale reaches up
  // two row steps from its centre, so rows beyond the lower edge are needed to finish the pattern
  // there.
  const rows = Math.ceil(canvas.height / (scaleWidth * 0.25)) + 5;
  // Odd rows move left by half a scale. About 14% of the scales take the next row's color.
  const scaleRows = times(rows, (row) =>
    times(Math.ceil(canvas.width / scaleWidth) + 2, (i) =>
      place(
        (i - (row % 2) * 0.5) * scaleWidth,
        row * scaleWidth * 0.25,
        scaleWidth / 200,
        `<use href="#scale${(row + (random.chance(0.14) ? 1 : 0)) % 3}"/>`,
      ),
    ).join(''),
  );
  return `<defs>${scales.join('')}</defs>${background(canvas, light!)}${scaleRows.join('')}`;
}

/** Paper shapes on colored squares. */
function cutouts(canvas: Canvas) {
  const { random, unit } = canvas;
  const colors = random.pick(palettes);
  const shapes = [
    'M0 44C-8 20-40 26-42 4C-30 6-20 2-16-6C-34-10-36-30-26-40C-20-28-10-24-4-26C-8-38 0-46 6-48C8-36 12-28 16-26C26-34 34-30 40-22C30-16 22-10 20-4C32-4 42 6 40 16C28 12 16 14 12 20C10 30 6 38 0 44Z',
    'M-40 10C-44-22-14-46 10-38C36-30 44-2 30 18C20 34 4 28-4 40C-18 46-38 34-40 10Z',
    'M-34 40Q-44-30 0-42Q44-30 34 40Q22 20 12 40Q0 18-12 40Q-22 20-34 40Z',
    'M-6-46H8L6-12L40-22L44-8L12 2L30 34L18 42L0 12L-20 40L-32 32L-12 2L-44-10L-38-24L-6-12Z',
  ];
  const cutoutsSvg = cells(canvas, unit * 0.34).map(({ x, y, step, row, column }) => {
    // Moving one column changes the index by 1 and one row by 2, so with five colors touching
    // squares never match. Row 1, column 3 gives 5 % 5 = 0.
    const cellColor = colors[(row * 2 + column) % colors.length]!;
    // Leaving out the square's own color keeps the cutout visible.
    const cutoutColor = random.pick(colors.filter((color) => color !== cellColor));
    const detail = random.chance(0.4) ? line('M0 34Q4 0 0-34', cellColor, 3) : '';
    // No background is painted here, so the squares alone must cover the canvas.
    return (
      box(x - step / 2, y - step / 2, step + 0.6, step + 0.6, cellColor) +
      place(x, y, step / 112, shape(random.pick(shapes), cutoutColor) + detail, random.below(360))
    );
  });
  return cutoutsSvg.join('');
}

export const patterns = { tiles, waves, cutouts } satisfies Record<string, Draw>;
