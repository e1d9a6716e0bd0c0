/*
 * Draws food seen from above, either as a few large dishes on a striped cloth or as rows of small
 * round items. Each dish function returns SVG centred on 0 0 at a radius of about 100, and
 * `onTable` or `drawRows` then scales, turns and places it. They call the function again for every
 * copy, so copies differ in their random details. Within a dish the order of the strings is the
 * order of the layers, from the shadow up.
 */
import type { SeededRandom } from '../../../backend/src/SeededRandom.ts';
import {
  background,
  box,
  type Canvas,
  cells,
  disc,
  type Draw,
  line,
  oval,
  place,
  pointOnCircle,
  round,
  shape,
  times,
} from './canvas.ts';

/** A dish seen from above, with a radius of 100. */
type Dish = (random: SeededRandom) => string;

/**
 * Offset to the lower right. It has to be the first layer of a dish, or it would darken the food.
 */
const shadow = (radius = 100) => disc(5, 9, radius, '#000', 'opacity=".16"');
/**
 * The last disc has no fill. Its faint outline marks the edge between the rim and the inside.
 */
const plate = (rim: string, inside: string) =>
  shadow() +
  disc(0, 0, 100, rim) +
  disc(0, 0, 82, inside) +
  disc(0, 0, 82, 'none', 'stroke="#000" stroke-opacity=".07" stroke-width="3"');

/**
 * `size` is the radius of a dish as a share of `unit`: 0.42 scales a radius of 100 to 0.42 units.
 */
function onTable(canvas: Canvas, dish: Dish, size = 0.42) {
  const { random, width, height, unit } = canvas;
  const [cloth, stripe] = random.pick([
    ['#f3b562', '#eda64a'],
    ['#8fb9aa', '#82ad9e'],
    ['#e98a7c', '#e07c6d'],
    ['#d9b48f', '#cfa67d'],
    ['#7d98b5', '#718da9'],
    ['#f0d9b8', '#e8cda7'],
  ] as const);
  const planks = times(Math.ceil(height / (unit * 0.18)), (i) =>
    box(0, i * unit * 0.18, width, unit * 0.09, stripe),
  );
  // One dish for every 1.25 units of the longer side, and at least one. A side of 2 units gives
  // 1.6, so 2 dishes.
  const dishCount = Math.max(1, Math.round(Math.max(width, height) / (unit * 1.25)));
  const dishes = times(dishCount, (i) => {
    // The middle of each equal share, so two dishes sit at 0.25 and 0.75. They line up along the
    // longer side of the canvas.
    const position = (i + 0.5) / dishCount;
    const [x, y] = width > height ? [position * width, height / 2] : [width / 2, position * height];
    const shift = unit * random.between(-0.03, 0.03);
    // The dish takes its random values before the angle is drawn. Swapping the two would change
    // which values each of them gets.
    return place(x + shift, y - shift, (unit * size) / 100, dish(random), random.between(-25, 25));
  });
  return background(canvas, cloth) + planks.join('') + dishes.join('');
}

const noodles: Dish = (random) => {
  const [bowl, inside, broth] = random.pick([
    ['#2f4858', '#f4efe6', '#e0a458'],
    ['#b23a48', '#fff7ea', '#d98b4a'],
    ['#fdfaf3', '#e9e0d0', '#c9743d'],
  ] as const);
  // Each strand runs from `bend` left of its point to `bend` right of it. Its ends are at most 52
  // + 34 = 86 from the centre, short of the inner bowl's radius of 88.
  const strands = times(22, (i) => {
    const [x, y] = pointOnCircle(random.between(10, 52), random.next());
    const bend = random.between(18, 34);
    return line(
      `M${round(x - bend)} ${y}q${round(bend)} ${round(random.between(-30, 30))} ${round(bend * 2)} 0`,
      i % 2 ? '#f7dc9c' : '#f2cf83',
      6,
    );
  });
  // Built once and placed twice below at different angles.
  const egg = oval(0, 0, 23, 19, '#fff') + disc(1, 0, 11, '#f59b23') + disc(-2, -3, 3.5, '#ffc65c');
  const swirl = disc(0, 0, 15, '#fff') + line('M-7 2a7 7 0 1 1 9 6a4 4 0 1 1 0-8', '#ef6f8e', 3.4);
  const onions = times(16, () => {
    const [x, y] = pointOnCircle(random.between(4, 64), random.next());
    return disc(x, y, 4.4, 'none', 'stroke="#5fa052" stroke-width="3"');
  });
  // The chopsticks are drawn twice with the same path: first faint, black and shifted as their
  // shadow, then in brown. Change both paths together.
  return [
    shadow(),
    disc(0, 0, 100, bowl),
    disc(0, 0, 88, inside),
    disc(0, 0, 80, broth),
    `<g>${strands.join('')}</g>`,
    place(-2, -52, 1, box(-27, -24, 54, 38, '#28423a', 4), -12),
    place(-34, 18, 1, egg, 25),
    place(2, 34, 1, egg, -20),
    place(42, -8, 1, swirl),
    onions.join(''),
    place(
      0,
      0,
      1,
      line('M-130 62L132 26M-128 76L134 36', '#000', 6, 'opacity=".14" transform="translate(3 7)"'),
    ),
    line('M-130 62L132 26M-128 76L134 36', '#8d4a2f', 5.5),
  ].join('');
};

const pizza: Dish = (random) => {
  // Gives each piece its own sector of the circle, so pieces spread evenly. The random part uses
  // at most 0.6 of a sector: with 9 pieces, piece 1 lies between 0.111 and 0.178 of a turn. Every
  // third piece may come as near as 8 to the centre, the others stay at 34 or more.
  const scatter = (count: number, draw: (x: number, y: number) => string) =>
    times(count, (i) =>
      draw(...pointOnCircle(random.between(i % 3 ? 34 : 8, 72), (i + random.next() * 0.6) / count)),
    ).join('');
  // The sauce disc is 4 larger than the cheese, which leaves a red ring. The cuts come last, as
  // three lines through the centre that make six slices across the toppings.
  return [
    shadow(),
    disc(0, 0, 100, '#d99a4e'),
    disc(0, 0, 96, '#e8b365'),
    disc(0, 0, 84, '#c8452f'),
    disc(0, 0, 80, '#f6d173'),
    scatter(13, (x, y) => disc(x, y, random.between(5, 11), '#fbe6a6')),
    scatter(9, (x, y) => disc(x, y, 13, '#c23b2a') + disc(x, y, 10.5, '#d95340')),
    scatter(9, (x, y) => disc(x, y, 6, '#3a3430') + disc(x, y, 2.4, '#f6d173')),
    scatter(7, (x, y) =>
      place(
        x,
        y,
        1,
        shape('M-13 0Q0-11 13 0Q0 11-13 0Z', '#4f8a3c') + line('M-9 0H9', '#7fb261', 1.6),
        random.below(180),
      ),
    ),
    line('M-98 0H98M-49-85L49 85M49-85L-49 85', '#a8682c', 1.6, 'opacity=".6"'),
  ].join('');
};

const coffee: Dish = (random) => {
  const [saucer, cup] = random.pick([
    ['#f7f3ec', '#ffffff'],
    ['#33658a', '#3f78a3'],
    ['#e4b7a0', '#efc8b4'],
  ] as const);
  // Both designs are built before one is picked, which costs no extra random values because
  // neither uses any. In the second, each curve is 10 narrower and 12 lower than the one before.
  const art = random.pick([
    shape('M0 34C-44 6-34-30-12-30C-4-30 0-24 0-18C0-24 4-30 12-30C34-30 44 6 0 34Z', '#fbeed9'),
    times(5, (i) =>
      line(`M${-30 + i * 5} ${-22 + i * 12}Q0 ${-2 + i * 12} ${30 - i * 5} ${-22 + i * 12}`, '#fbeed9', 7),
    ).join('') + line('M0-32V38', '#fbeed9', 4),
  ]);
  const spoon = place(78, 30, 1, line('M0-44V26', '#b9bec4', 6) + oval(0, 38, 10, 15, '#c9ced3'), 8);
  // The handle starts at 46, inside the cup's radius of 64, so the cup drawn after it hides the
  // join. The spoon comes before the cup's shadow and so lies beneath it.
  return [
    shadow(),
    disc(0, 0, 100, saucer),
    disc(0, 0, 76, '#000', 'opacity=".06"'),
    spoon,
    disc(4, 7, 64, '#000', 'opacity=".14"'),
    box(46, -11, 44, 22, cup, 11),
    disc(0, 0, 64, cup),
    disc(0, 0, 55, '#7a4a2b'),
    disc(0, 0, 52, '#a3683c'),
    art,
  ].join('');
};

const breakfast: Dish = (random) => {
  // Placed twice, half a turn apart (20 and 200 degrees), so the uneven outline doesn't look
  // repeated.
  const egg =
    shape('M-34 4C-40-24-14-36 6-32C32-34 42-8 34 12C28 34 4 30-8 34C-26 36-32 22-34 4Z', '#fff') +
    disc(1, 0, 14, '#f9a826') +
    disc(-4, -5, 4, '#ffd27a');
  const tomato =
    disc(0, 0, 17, '#d64933') +
    disc(0, 0, 13, '#ec6a4f') +
    times(5, (i) => oval(...pointOnCircle(7.5, i / 5), 2.6, 2.6, '#f9c784')).join('');
  const toast = box(-27, -24, 54, 50, '#c98a4b', 13) + box(-22, -19, 44, 40, '#f0c98b', 10);
  // Centres stay within 17 of the middle, so the peas form one heap that can be placed as a whole.
  const peas = times(9, () =>
    disc(...pointOnCircle(random.between(0, 17), random.next()), 5, random.pick(['#7fae4a', '#94c15b'])),
  );
  return [
    plate('#fbf8f1', '#ffffff'),
    place(-30, -26, 1, toast, -14),
    place(18, -22, 0.98, egg, 20),
    place(-10, 30, 0.98, egg, 200),
    place(52, 18, 0.9, tomato),
    place(38, 45, 0.9, tomato),
    place(-52, 22, 1, peas.join('')),
  ].join('');
};

const loaf: Dish = (random) => {
  // Both choices are arrays of lines, since the result is spread into the layers below.
  const cuts = random.pick([
    times(4, (i) =>
      line(`M${-50 + i * 7} ${-46 + i * 30}Q0 ${-64 + i * 30} ${50 - i * 7} ${-46 + i * 30}`, '#f7e3bd', 9),
    ),
    [
      line('M0-70Q-34 0 0 70', '#f7e3bd', 12),
      ...times(4, (i) => line(`M${8 + i * 3} ${-38 + i * 25}q20-14 36-12`, '#f7e3bd', 5)),
    ],
  ]);
  const flour = times(40, () =>
    disc(
      ...pointOnCircle(random.between(0, 86), random.next()),
      random.between(0.8, 2.2),
      '#fff',
      'opacity=".7"',
    ),
  );
  // The board reaches 128 to each side, beyond the usual radius of 100. The smaller size of 0.34
  // for bread makes up for this: 128 * 0.34 is about 0.44 units to each side.
  return [
    place(
      0,
      0,
      1,
      box(-128, -108, 256, 216, '#000', 24, 'opacity=".13" transform="translate(5 9)"') +
        box(-128, -108, 256, 216, '#a9743f', 24) +
        line('M-120-60H120M-120-8H120M-120 48H120', '#9a6734', 2.4),
    ),
    shadow(92),
    disc(0, 0, 92, '#a2602a'),
    disc(-3, -4, 86, '#bd7a3a'),
    disc(-8, -10, 70, '#cd8d4a', 'opacity=".8"'),
    ...cuts,
    ...flour,
  ].join('');
};

/** Rows of round things such as donuts, each drawn with its own random values. */
function drawRows(
  canvas: Canvas,
  backgrounds: string[],
  size: number,
  draw: (random: SeededRandom) => string,
) {
  const { random, unit } = canvas;
  // A radius of 0.42 steps makes an item 84% as wide as its cell, which leaves a gap between
  // neighbours in a row.
  const items = cells(canvas, unit * size, true).map(({ x, y, step }) =>
    place(x, y, (step * 0.42) / 100, draw(random), random.below(360)),
  );
  return background(canvas, random.pick(backgrounds)) + items.join('');
}

function donut(random: SeededRandom) {
  const icing = random.pick(['#f78fa7', '#6b4226', '#fff3e2', '#8fd0c5', '#f9c74f', '#b79ae0']);
  // Points alternate between radius 90 and 83. The count must stay even, or two outer points would
  // meet where the outline closes.
  const edge = times(14, (i) => pointOnCircle(i % 2 ? 83 : 90, i / 14));
  // `T` mirrors the previous control point, which joins the points in one smooth line. The opening
  // `Q` has all its points in one place, so it draws nothing and only gives the first `T` a
  // control point to mirror.
  const wave = edge.map(([x, y], i) => (i ? `T${x} ${y}` : `M${x} ${y}Q${x} ${y} ${x} ${y}`)).join('');
  // About 70% of the donuts get sprinkles. Radii from 44 to 76, with 5 to each side, keep them
  // between the hole at 32 and the icing's edge at 83.
  const sprinkles = times(random.chance(0.7) ? 26 : 0, () =>
    place(
      ...pointOnCircle(random.between(44, 76), random.next()),
      1,
      line('M-5 0H5', random.pick(['#fff', '#ef476f', '#ffd166', '#118ab2', '#06d6a0']), 4.4),
      random.below(180),
    ),
  );
  return [
    shadow(),
    disc(0, 0, 100, '#d89a55'),
    disc(0, 0, 96, '#e4ad6b'),
    shape(`${wave}Z`, icing),
    ...sprinkles,
    disc(0, 0, 32, '#c4843f'),
    disc(2, 3, 27, '#000', 'opacity=".32"'),
  ].join('');
}

function citrus(random: SeededRandom) {
  const [peel, pith, flesh, light] = random.pick([
    ['#f4a261', '#fff1dc', '#f28b30', '#f7ab62'],
    ['#f6cf3e', '#fffbe3', '#f7dc5a', '#fbe98c'],
    ['#8cba51', '#f6fbe6', '#a9cf6b', '#c4e08f'],
    ['#ef8573', '#ffeee6', '#e8574a', '#f07f71'],
  ] as const);
  const count = 9;
  // Each segment fills the middle 84% of its ninth. At radius 76 that leaves about 8.5 between
  // neighbours, and the outline of 5, half of it on each side, narrows this to about 3.5 of
  // visible pith.
  const segments = times(count, (i) => {
    const [start, end] = [pointOnCircle(76, (i + 0.08) / count), pointOnCircle(76, (i + 0.92) / count)];
    const [x, y] = pointOnCircle(9, (i + 0.5) / count);
    // The arc's radius must equal the 76 used for `start` and `end`. An outline in the fill color
    // rounds the corners.
    return shape(
      `M${x} ${y}L${start.join(' ')}A76 76 0 0 1 ${end.join(' ')}Z`,
      i % 2 ? flesh : light,
      `stroke="${i % 2 ? flesh : light}" stroke-width="5" stroke-linejoin="round"`,
    );
  });
  return [shadow(), disc(0, 0, 100, peel), disc(0, 0, 90, pith), ...segments].join('');
}

/**
 * `satisfies` checks that every entry is a `Draw` and gives `canvas` its type, while the exact
 * keys stay known to callers.
 */
export const food = {
  noodles: (canvas) => onTable(canvas, noodles),
  pizza: (canvas) => onTable(canvas, pizza, 0.44),
  coffee: (canvas) => onTable(canvas, coffee, 0.33),
  breakfast: (canvas) => onTable(canvas, breakfast),
  bread: (canvas) => onTable(canvas, loaf, 0.34),
  donuts: (canvas) => drawRows(canvas, ['#ffd9e0', '#cfe8ef', '#fdeac5', '#e3dcf5'], 0.42, donut),
  citrus: (canvas) => drawRows(canvas, ['#f9e2d2', '#d8efe5', '#ffefb8', '#2f6f73'], 0.36, citrus),
} satisfies Record<string, Draw>;
