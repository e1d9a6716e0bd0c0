/*
 * Builds four landscape pictures, each as one string of SVG markup made by a function that takes a
 * `Canvas`. A picture prepares its parts as strings and then joins them from back to front,
 * because later markup covers earlier markup. Shapes such as a cloud, a pine or the house are
 * drawn around 0 0 in small fixed units, and `place` sets them on the canvas at a scale derived
 * from `unit`. All chance comes from the `random` of the canvas in call order, so adding or moving
 * a call changes the parts that come after it. Where `time` is used, it runs through a whole sine
 * turn from 0 to 1, so the motion loops without a jump.
 */
import {
  background,
  box,
  type Canvas,
  disc,
  type Draw,
  gradient,
  line,
  place,
  round,
  shape,
  times,
} from './canvas.ts';

/** A flat-bottomed cloud, which extends 100 to each side of 0 0. */
const cloud = (fill: string, attributes = '') =>
  `<g fill="${fill}" ${attributes}><path d="M-92 0a26 26 0 0 1 6-51a38 38 0 0 1 64-24a46 46 0 0 1 76 14a32 32 0 0 1 34 61Z"/></g>`;

/** Returns the x of a cloud that moves slowly to the side and back. */
const swayX = (start: number, { width, unit, time }: Canvas) =>
  start * width + Math.sin((time + start) * 2 * Math.PI) * unit * 0.05;

/**
 * No random call depends on `time`. With the same random sequence, two moments therefore differ
 * only in the sway of the clouds and the bobbing of the balloons.
 */
function balloons(canvas: Canvas) {
  const { random, width, height, unit, time } = canvas;
  const sky = random.pick([
    ['#5aa9d6', '#bfe3ee', '#fdf0d5'],
    ['#8e7cc3', '#f3a6a0', '#ffe0b5'],
    ['#4b86b4', '#9fd3c7', '#f7f3d9'],
  ]);
  // The index picks one of seven equal bands of the height and the random part a spot inside it,
  // so clouds cannot all gather in one place: with i = 3, y lies between 3/7 and 4/7 of the
  // height. The value given to `swayX` is both the resting place and the phase, so the clouds do
  // not move in step.
  const clouds = times(7, (i) => {
    const scale = (unit / 100) * random.between(0.1, 0.24);
    return place(
      swayX(random.next(), canvas),
      ((i + random.next()) / 7) * height,
      scale,
      cloud('#fff', `opacity="${round(random.between(5, 9)) / 10}"`),
    );
  });
  const balloon = () => {
    const colors = random.pick([
      ['#e4572e', '#f9c74f'],
      ['#2a9d8f', '#f4f1de'],
      ['#6d597a', '#eaac8b'],
      ['#264653', '#e76f51'],
      ['#d62839', '#fff'],
    ]);
    // Six edges bound five stripes: -50, -31, -11, 11, 31 and 50.
    const stripes = [-1, -0.62, -0.22, 0.22, 0.62, 1].map((edge) => round(edge * 50));
    // Each stripe runs from the shared top at 0 -60 to 22% of its edge value at y 44, so the
    // envelope narrows from a wide middle to -11..11 above the basket. Dropping the last edge
    // leaves the left edges, and `stripes[i + 1]` is then always defined. With five stripes and
    // two colours, both outer stripes get the first colour.
    const envelope = stripes
      .slice(0, -1)
      .map((left, i) =>
        shape(
          `M0-60C${left * 1.34}-60 ${left * 1.34}-4 ${left * 0.22} 44H${round(stripes[i + 1]! * 0.22)}C${round(stripes[i + 1]! * 1.34)}-4 ${round(stripes[i + 1]! * 1.34)}-60 0-60Z`,
          colors[i % 2]!,
        ),
      );
    return (
      envelope.join('') + line('M-9 45L-7 62M9 45L7 62', '#5b4636', 1.4) + box(-9, 61, 18, 13, '#9c6b3f', 3)
    );
  };
  // Larger areas get more balloons, in steps of three: an area of two square units gives 6, and a
  // very small one still gives 3.
  const balloonCount = Math.max(3, Math.round((width * height) / (unit * unit)) * 3);
  const balloonsSvg = times(balloonCount, (i) => {
    const size = (unit / 100) * [0.42, 0.2, 0.29, 0.15][i % 4]!;
    // Steps of 0.618, taken modulo 1, spread neighbours in the list far apart. Without the random
    // part, the first three land at 0.14, 0.585 and 0.31 of the width. The result stays between
    // 0.14 and 0.86.
    const x = width * (0.14 + 0.72 * ((i * 0.618 + random.between(0, 0.1)) % 1));
    // Balloons are spaced evenly down the height, and each bobs by 1.2% of `unit` with its own
    // phase.
    const y =
      height * ((i + 0.5) / balloonCount) + Math.sin((time + i / balloonCount) * 2 * Math.PI) * unit * 0.012;
    return place(x, y, size, balloon());
  });
  return [gradient('air', sky), background(canvas, 'url(#air)'), ...clouds, ...balloonsSvg].join('');
}

function moon(canvas: Canvas) {
  const { random, width, height, unit } = canvas;
  const [x, y, radius] = [
    width * random.between(0.36, 0.64),
    height * 0.36,
    unit * random.between(0.2, 0.27),
  ];
  const stars = times(90, () =>
    disc(
      random.next() * width,
      random.next() * height * 0.8,
      unit * random.between(0.0012, 0.0038),
      '#fff',
      `opacity="${round(random.between(3, 10)) / 10}"`,
    ),
  );
  // Craters use the scale of a moon with radius 100 and reach at most about 75 from its centre, so
  // they need no clipping. The lighter disc is smaller and shifted by 2 to the lower right, which
  // leaves a dark rim at the upper left.
  const craters = [
    [-40, -30, 20],
    [26, -46, 12],
    [34, 14, 25],
    [-22, 34, 16],
    [-62, 8, 9],
    [4, -8, 9],
    [12, 62, 11],
  ].map(([cx, cy, r]) => disc(cx!, cy!, r!, '#d8cfae') + disc(cx! + 2, cy! + 2, r! * 0.8, '#e3dbbe'));
  // The bands lie from about one radius above the moon's centre to 1.5 radii below it. The inner
  // group stretches each cloud sideways and flattens it to 30% of its height, while the outer
  // scale keeps the proportions.
  const bands = times(5, (i) => {
    const scale = (unit / 100) * random.between(0.2, 0.34);
    return place(
      swayX(random.next(), canvas),
      y + (i - 1.6) * radius * 0.62,
      scale,
      `<g transform="scale(1.5 .3)">${cloud('#5a6490', 'opacity=".55"')}</g>`,
    );
  });
  // Draws a hill line from 25 points and closes it along the bottom of the canvas. The sine moves
  // each point between 0.4 and 1.6 times `rise` above `base`. The random factor is multiplied by
  // i, so its effect grows to the right: the first point is fixed, and the last ones are nearly
  // independent of their neighbours.
  const ridge = (base: number, rise: number, color: string) => {
    const points = times(
      25,
      (i) =>
        `${round((i / 24) * width)} ${round(height * base - unit * rise * (1 + Math.sin(i * random.between(0.7, 0.9)) * 0.6))}`,
    );
    return shape(`M0 ${height}L${points.join('L')}L${width} ${height}Z`, color);
  };
  return [
    gradient('air', ['#0f1638', '#2b3467', '#7a6a9b']),
    gradient('glow', ['#fdf6d855', '#fdf6d800'], 'round'),
    background(canvas, 'url(#air)'),
    ...stars,
    disc(x, y, radius * 2.3, 'url(#glow)'),
    place(x, y, radius / 100, disc(0, 0, 100, '#f3ecd2') + craters.join('')),
    ...bands,
    ridge(0.84, 0.05, '#3a3d6b'),
    ridge(0.92, 0.04, '#1b1f44'),
  ].join('');
}

/**
 * The tip is at -100 and the foot near 0, so a scale of `unit * size / 100` makes a tree `unit *
 * size` high. The trunk goes below 0 and is covered by ground of the same colour.
 */
const pine = (fill: string) =>
  shape('M0-100L24-56H14L34-26H18L42 4H-42L-18-26H-34L-14-56H-24Z', fill) + box(-5, 3, 10, 12, fill);

function aurora(canvas: Canvas) {
  const { random, width, height, unit } = canvas;
  const colors = random.pick([
    ['#5ef0b1', '#3fa7d6', '#b56be8'],
    ['#a3f7bf', '#29a19c', '#5b7fe0'],
  ]);
  const stars = times(70, () =>
    disc(
      random.next() * width,
      random.next() * height * 0.6,
      unit * random.between(0.001, 0.003),
      '#fff',
      'opacity=".8"',
    ),
  );
  // Each next curtain hangs 8% of the height higher than the one before.
  const curtains = colors.map((color, i) => {
    const [start, frequency] = [random.next() * 6, random.between(0.9, 1.5)];
    // Takes x as a fraction of the width, not as a canvas position. Both edges use it, so the top
    // follows the folds of the bottom.
    const bottomAt = (x: number) =>
      height * (0.5 - i * 0.08) + Math.sin(start + x * 6 * frequency) * unit * 0.07;
    const bottom = times(41, (k) => `${round((k / 40) * width)} ${round(bottomAt(k / 40))}`);
    // The top runs from right to left, so that joining it to the end of the bottom edge gives a
    // closed outline that does not cross itself.
    const top = times(
      41,
      (k) =>
        `${round((1 - k / 40) * width)} ${round(bottomAt(1 - k / 40) - height * 0.36 - Math.sin(start + k / 3) * unit * 0.04)}`,
    );
    // The gradient runs upwards over the bounding box of the curtain: clear at the lower edge,
    // strongest at 14% and clear again at the top. Each curtain needs its own id, or all would
    // take the colour of one.
    return `<linearGradient id="c${i}" x1="0" y1="1" x2="0" y2="0"><stop stop-color="${color}" stop-opacity="0"/><stop offset=".14" stop-color="${color}" stop-opacity=".7"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></linearGradient>${shape(`M${bottom.join('L')}L${top.join('L')}Z`, `url(#c${i})`)}`;
  });
  const trees = [
    ['#12333d', 0.8, 0.1],
    ['#081c24', 0.93, 0.17],
  ] as const;
  const forest = trees.map(([color, base, size]) => {
    // Trees stand at most 0.42 of their nominal height apart. The smallest one is 0.84 * 0.6 =
    // 0.504 wide in that measure, so feet overlap and the row has no gaps. The extra tree in
    // `count + 1` puts one on each side edge.
    const count = Math.ceil(width / (unit * size * 0.42));
    const row = times(count + 1, (i) =>
      place((i / count) * width, height * base, (unit * size * random.between(0.6, 1.25)) / 100, pine(color)),
    );
    return row.join('') + box(0, height * base, width, height, color);
  });
  return [
    gradient('air', ['#07122b', '#123049', '#2b5f6d']),
    background(canvas, 'url(#air)'),
    ...stars,
    ...curtains,
    ...forest,
  ].join('');
}

/** A cabin with lit windows at the edge of a forest, on a lake or in the snow. */
function cabin(canvas: Canvas) {
  const { random, width, height, unit } = canvas;
  const [air, far, mid, near, land] = random.pick([
    [['#f7b267', '#fbe3c0'], '#d18f6f', '#8a5a57', '#4a3a46', '#6b4b4b'],
    [['#8ec5d6', '#eaf4ee'], '#9fc0b4', '#4f8a76', '#24523b', '#7fae7a'],
    [['#31456b', '#c7a7b8'], '#7f86a8', '#47527d', '#232c4d', '#dfe6f2'],
  ] as const);
  // From far to near, each row stands lower and has larger trees. The ground box of a row hides
  // the feet of its own trees and part of the row behind.
  const rows = [
    [far, 0.5, 0.13],
    [mid, 0.6, 0.22],
    [near, 0.72, 0.36],
  ] as const;
  const forest = rows.map(([color, base, size]) => {
    const count = Math.ceil(width / (unit * size * 0.5));
    return (
      times(count + 1, (i) =>
        place(
          (i / count) * width,
          height * base,
          (unit * size * random.between(0.7, 1.2)) / 100,
          pine(color),
        ),
      ).join('') + box(0, height * base, width, height, color)
    );
  });
  const house = [
    shape('M-70-50H70V20H-70Z', '#8a4b32'),
    line('M-70-36H70M-70-20H70M-70-4H70', '#7a4029', 2),
    shape('M-86-46L0-112L86-46L78-36L0-96L-78-36Z', '#3a2a2c'),
    shape('M0-96L-62-48H62Z', '#97553a'),
    box(34, -112, 16, 34, '#5b4a48'),
    box(-50, -30, 30, 26, '#ffd88a', 2),
    line('M-35-30V-4M-50-17H-20', '#5c3325', 2.6),
    box(10, -34, 26, 54, '#4a2a20', 2),
    disc(31, -6, 2, '#ffd88a'),
    disc(0, -66, 9, '#ffd88a'),
  ];
  // The puffs start at x 42, the middle of the chimney, just above its top at -112. They drift
  // right, grow from 7 to 19 and fade from 0.50 to 0.18.
  const smoke = times(5, (i) =>
    disc(
      42 + Math.sin(i) * 8 + i * 5,
      -122 - i * 17,
      7 + i * 3,
      '#fff',
      `opacity="${(0.5 - i * 0.08).toFixed(2)}"`,
    ),
  );
  const x = width * random.between(0.4, 0.6);
  // The smoke and the house share one `place`, so they keep together at any canvas size. `air` is
  // spread into a new array because `as const` makes it readonly.
  return [
    gradient('air', [...air]),
    background(canvas, 'url(#air)'),
    disc(width * 0.22, height * 0.2, unit * 0.07, '#fff8e4'),
    ...forest,
    shape(
      `M0 ${round(height * 0.78)}Q${round(width / 2)} ${round(height * 0.73)} ${width} ${round(height * 0.79)}V${height}H0Z`,
      land,
    ),
    place(x, height * 0.8, unit / 330, [...smoke, ...house].join('')),
    ...times(14, () =>
      place(
        random.next() * width,
        height * random.between(0.9, 0.99),
        unit / 900,
        shape('M-20 0Q-14-30-18-44Q-4-26 0-52Q6-26 18-44Q14-24 20 0Z', near),
      ),
    ),
  ].join('');
}

/**
 * `satisfies` checks each function against `Draw` but keeps the exact keys in the type.
 */
export const skies = { balloons, moon, aurora, cabin } satisfies Record<string, Draw>;
