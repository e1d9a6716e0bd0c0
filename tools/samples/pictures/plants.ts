/*
 * Draws three plant pictures: potted plants on shelves, a jungle of layered leaves and a field of
 * tulips. Plants and leaves are drawn around their foot at 0 0 with negative `y` pointing up, so
 * placing one means choosing where it stands and how large it is. Depth comes from painting order,
 * with the back layers first. Where one drawing needs many small shapes, they are gathered by
 * color in a `Brushes` object and written out together by `toSvg`.
 */
import type { SeededRandom } from '../../../backend/src/SeededRandom.ts';
import {
  background,
  box,
  boxPath,
  Brushes,
  type Canvas,
  cells,
  disc,
  type Draw,
  gradient,
  line,
  ovalPath,
  place,
  pointOnCircle,
  round,
  scalePath,
  shape,
  times,
} from './canvas.ts';

/**
 * The plants pick from this with a remainder of 3 or 4, so it needs at least four entries.
 */
const greens = ['#2f6b4f', '#3f8159', '#5a9a63', '#79b06f', '#27574a'];

/**
 * An outline from the foot to a tip at `-length`. The curve reaches only three quarters of its
 * control points, so a `width` of 21 gives 15.75 to each side.
 */
const leaf = (length: number, width: number) =>
  `M0 0C${width} ${-length * 0.25} ${width} ${-length * 0.75} 0 ${-length}C${-width} ${-length * 0.75} ${-width} ${-length * 0.25} 0 0Z`;

/** Each plant grows upwards from 0 0 and is about 100 high. */
const plants: ((random: SeededRandom) => string)[] = [
  // broad leaves
  (random) =>
    times(9, (i) => {
      // Leaf 4 stands upright and the others fan out to 76 degrees on either side, give or take 5.
      // The outer ones are shorter, down to 104 - 36 = 68.
      const turn = (i - 4) * 19 + random.between(-5, 5);
      const length = 104 - Math.abs(i - 4) * 9;
      // The blade starts at 0.36 of the length and ends at 1.02, while the stalk runs to 0.5 and
      // so ends behind it. The turn applies to both, around the foot.
      return place(
        0,
        0,
        1,
        line(`M0 0V${-length * 0.5}`, '#3f8159', 2.5) +
          place(
            0,
            -length * 0.36,
            1,
            shape(leaf(length * 0.66, 21), greens[i % 4]!) +
              line(`M0-3V${round(-length * 0.58)}`, '#fff', 1.2, 'opacity=".35"'),
          ),
        turn,
      );
    }).join(''),
  // a cactus
  () =>
    box(-17, -96, 34, 98, '#4c8c61', 17) +
    line('M-17-44H-34a7 7 0 0 1-7-7V-68M17-34H32a7 7 0 0 0 7-7V-60', '#4c8c61', 16) +
    line('M-7-84V-4M7-84V-4M0-90V-4', '#76b184', 1.8, 'stroke-dasharray="1 7"') +
    disc(4, -98, 7, '#f28ba8') +
    disc(4, -98, 3, '#ffd166'),
  // stiff blades
  (random) =>
    times(8, (i) => {
      const height = random.between(70, 122);
      const x = (i - 3.5) * 6;
      // Blades lean away from the middle, further the closer they are to the outside.
      const lean = (i - 3.5) * 5 + random.between(-4, 4);
      return shape(
        `M${round(x - 7)} 0Q${round(x + lean * 0.4 - 8)} ${round(-height * 0.6)} ${round(x + lean)} ${round(-height)}Q${round(x + lean * 0.4 + 8)} ${round(-height * 0.6)} ${round(x + 7)} 0Z`,
        greens[i % 3]!,
        'stroke="#c9d77e" stroke-width="1.6"',
      );
    }).join(''),
  // hanging vines
  (random) => {
    const brushes = new Brushes();
    const strands = times(9, (i) => {
      const x = (i - 4) * 11;
      const drop = random.between(20, 62);
      // One leaf for every 9 of the drop or part of it, so a drop of 20 gives 3. The leaves sit at
      // `x * 1.5`, where the strand below hangs straight down, and alternate between its sides.
      for (let k = 0; k < drop / 9; k++)
        brushes.paint(greens[(i + k) % 3]!, ovalPath(x * 1.5 + (k % 2 ? 5 : -5), -12 + k * 10, 6.4, 4.6));
      return `M${round(x * 0.4)} 0Q${round(x)} -24 ${round(x * 1.5)} -14V${round(drop - 10)}`;
    });
    // A crown of leaves over the place where the strands start.
    for (let i = 0; i < 12; i++)
      brushes.paint(
        greens[i % 3]!,
        ovalPath(random.between(-34, 34), random.between(-26, -4), random.between(7, 12)),
      );
    return line(strands.join(''), '#3f8159', 1.8) + brushes.toSvg();
  },
  // flowers
  (random) => {
    const brushes = new Brushes();
    const petal = random.pick(['#ef6f6c', '#f9c74f', '#b388eb', '#ff9b85', '#ffffff']);
    const stems = times(6, (i) => {
      const [x, y] = [(i - 2.5) * 15 + random.between(-4, 4), -random.between(62, 108)];
      for (let k = 0; k < 6; k++) {
        const [dx, dy] = pointOnCircle(7, k / 6);
        brushes.paint(petal, ovalPath(x + dx, y + dy, 5.6));
      }
      const side = x > 0 ? 0.34 : -0.34;
      brushes.paint('#5a9a63', scalePath(x * 0.8, y * 0.45, side, 'c10-34 40-50 58-48c-6 30-34 46-58 48z'));
      // The last `M` draws nothing. It repeats the position of the flower so that the code below
      // can read it back.
      return `M${(i - 2.5) * 4} 0Q${round(x)} ${round(y / 2)} ${round(x)} ${round(y)}M${round(x)} ${round(y)}`;
    });
    // Takes the text after the last `M`, such as `12 -80`, as the centre of a flower. A stem must
    // therefore end in exactly one pair of numbers.
    const centers = stems.map((stem) =>
      ovalPath(...(stem.split('M').at(-1)!.split(' ').map(Number) as [number, number]), 4.6),
    );
    return line(stems.join(''), '#5a9a63', 2.4) + brushes.toSvg() + shape(centers.join(''), '#e29a2d');
  },
];

/**
 * The pot's top is at 0, where the plant starts, and its underside at 56. `shelves` relies on that
 * 56 to stand it on the board.
 */
function pot(random: SeededRandom) {
  const [clay, rim] = random.pick([
    ['#c8704a', '#d98360'],
    ['#f3ede2', '#ffffff'],
    ['#33658a', '#3f78a3'],
    ['#e0b04f', '#ecc36b'],
    ['#3d405b', '#4c5070'],
  ] as const);
  return (
    shape('M-30 0H30L23 50Q22 56 15 56H-15Q-22 56-23 50Z', clay) +
    box(-34, -6, 68, 14, rim, 4) +
    shape('M10 8H29L23 50Q22 56 15 56H6Z', '#000', 'opacity=".07"')
  );
}

/** Shelves full of pots, as many as fit. */
function shelves(canvas: Canvas) {
  const { random, width, height, unit } = canvas;
  const [wall, shade, wood] = random.pick([
    ['#f6e7d8', '#efdccb', '#a9743f'],
    ['#dcebe6', '#cfe2dc', '#8d6748'],
    ['#f3d9cf', '#ebcbbf', '#7d5a44'],
    ['#2f4858', '#29404f', '#c89b6d'],
  ] as const);
  const count = Math.max(1, Math.round(height / (unit * 0.52)));
  const step = height / count;
  // A shelf is 215 drawing units high, and `unit / 330` limits the pots when there is more room.
  // The tallest plant and its pot take (122 + 56) * 1.06 = 189 units, which fits below the board
  // above.
  const size = Math.min(step / 215, unit / 330);
  // About 116 drawing units per pot, and at least two pots. With `width` equal to `unit` and a
  // size of `unit / 430`, 3.7 rounds to 4.
  const potsPerRow = Math.max(2, Math.round(width / (size * 116)));
  const rows = times(count, (row) => {
    // The board and its shadow, each 3.5% of the step, fill the rest of the step below `y`.
    const y = (row + 1) * step - step * 0.07;
    const pots = times(potsPerRow, (i) => {
      const x = ((i + 0.5) / potsPerRow) * width + random.between(-6, 6) * size;
      const scale = size * random.between(0.86, 1.06);
      // Lifting by 56 scaled units puts the pot's underside on the board. The pot comes after the
      // plant and covers its foot.
      return place(x, y - 56 * scale, scale, random.pick(plants)(random) + pot(random));
    });
    return (
      box(0, y, width, step * 0.035, wood) +
      box(0, y + step * 0.035, width, step * 0.035, '#000', 0, 'opacity=".1"') +
      pots.join('')
    );
  });
  const stripes = times(Math.ceil(width / (unit * 0.2)), (i) =>
    box(i * unit * 0.2, 0, unit * 0.1, height, shade),
  );
  return background(canvas, wall) + stripes.join('') + rows.join('');
}

/** A jungle seen from below: big leaves, with the darkest ones at the back. */
function jungle(canvas: Canvas) {
  const { random, unit } = canvas;
  const layers = [
    ['#123c34', 0.3],
    ['#1c5546', 0.31],
    ['#2f7a58', 0.34],
    ['#5aa469', 0.42],
  ] as const;
  // `flatMap` keeps the layers in order, so the darkest leaves are painted first.
  const leaves = layers.flatMap(([color, size], layer) =>
    cells(canvas, unit * size, true).map(({ x, y, step }) => {
      // About 30% of the leaves in the two brightest layers are left out, so that darker ones show
      // through.
      if (layer > 1 && random.chance(0.3)) return '';
      // Pairs of side veins, 13 apart. Each pair is 3 shorter on either side than the one below,
      // as the leaf narrows towards its tip.
      const veins = times(
        6,
        (i) =>
          `M0 ${-18 - i * 13}L${26 - i * 3} ${-32 - i * 13}M0 ${-18 - i * 13}L${-26 + i * 3} ${-32 - i * 13}`,
      ).join('');
      const drawing =
        shape(leaf(112, 62), color) + line(`M0 0V-104${veins}`, '#e6f4d8', 1.5, 'opacity=".28"');
      // A leaf 112 long becomes about 1.1 steps, more than its cell, so neighbours overlap.
      return place(
        x + random.between(-0.3, 0.3) * step,
        y + step * 0.5,
        (step * 0.98) / 100,
        drawing,
        random.between(-70, 70),
      );
    }),
  );
  const blossoms = times(3, () => {
    const petals = times(5, (i) => place(0, 0, 1, shape(leaf(34, 20), '#ff8fa3'), i * 72)).join('');
    return place(
      random.next() * canvas.width,
      random.next() * canvas.height,
      unit / 420,
      petals + disc(0, 0, 7, '#ffd166'),
    );
  });
  return background(canvas, '#0d2b27') + leaves.join('') + blossoms.join('');
}

/** Rows of tulips up to the horizon. */
function tulips(canvas: Canvas) {
  const { random, width, height, unit } = canvas;
  const horizon = height * 0.34;
  const colors = ['#e4572e', '#f7b32b', '#f28ba8', '#b388eb', '#fff1e0', '#d62839'];
  const rows = times(9, (row) => {
    // The power crowds the rows near the horizon: row 4 of 8 has a depth of only about 0.33. The
    // same depth sets the position and the size.
    const depth = (row / 8) ** 1.6;
    const y = horizon + unit * 0.05 + (height * 1.06 - horizon) * depth;
    const size = (unit / 100) * (0.035 + depth * 0.24);
    const color = colors[(row + random.below(2)) % colors.length]!;
    const step = size * 54;
    const brushes = new Brushes();
    // Each row starts with its own strip of ground, which hides the feet of the row behind. It has
    // to be painted before this row's flowers.
    brushes.paint(row % 2 ? '#5fa052' : '#55954a', boxPath(0, y - size * 70, width, height));
    // Runs one step past the right edge so that the random offset leaves no gap there.
    for (let x = 0; x < width + step; x += step) {
      const [left, foot] = [x + random.between(-0.12, 0.12) * step, y + random.between(-0.15, 0.1) * step];
      brushes.paint('#468443', scalePath(left, foot, size, 'h-3v-62h6v62z'));
      // Only the five nearest rows get leaves and shading, since the far flowers are tiny.
      if (row > 3)
        brushes.paint('#6cab5e', scalePath(left, foot, size, 'c26-10 30-36 24-48c-12 8-20 22-24 48z'));
      brushes.paint(
        color,
        scalePath(left, foot - size * 56, size, 'c-22 0-30-14-22-44q11 14 22-4q11 18 22 4c8 30-2 44-22 44z'),
      );
      // Black at about 8% opacity over the right half of the flower.
      if (row > 3)
        brushes.paint(
          '#00000014',
          scalePath(left, foot - size * 56, size, 'v-48q11 18 22 4c8 30-2 44-22 44z'),
        );
    }
    return brushes.toSvg();
  });
  return [
    gradient('air', ['#7cc6e8', '#d9f0f2']),
    background(canvas, 'url(#air)'),
    disc(width * 0.76, horizon * 0.42, unit * 0.07, '#fff7d6'),
    shape(
      `M0 ${round(horizon)}Q${round(width * 0.3)} ${round(horizon - unit * 0.06)} ${round(width * 0.6)} ${round(horizon)}T${width} ${round(horizon - unit * 0.02)}V${height}H0Z`,
      '#7fae7a',
    ),
    ...rows,
  ].join('');
}

export const greenery = { shelves, jungle, tulips } satisfies Record<string, Draw>;
