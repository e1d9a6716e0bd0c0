/*
 * Builds five pictures of objects as SVG strings: a turntable, a bookcase, cameras, a game screen
 * and pots. Most objects are drawn around 0 0 in fixed units and then scaled by `unit` or by the
 * size of a cell or shelf, so they fit canvases of different shapes. The game screen instead
 * counts in whole blocks, and the books are collected as paths by colour before they become
 * markup. Layers are joined from back to front, and random values are taken in call order, so a
 * new call changes what follows it. Only the turntable uses `time`.
 */
import {
  background,
  box,
  boxPath,
  Brushes,
  type Canvas,
  cells,
  disc,
  type Draw,
  line,
  oval,
  place,
  pointOnCircle,
  round,
  scalePath,
  shape,
  times,
} from './canvas.ts';

/** A turntable from above. */
function record(canvas: Canvas) {
  const { random, width, height, unit, time } = canvas;
  const [table, plinth, label, ink] = random.pick([
    ['#e9c9a4', '#8a4b32', '#f4845f', '#fff3e0'],
    ['#a9c6c0', '#f3ede2', '#f9c74f', '#3a3a4a'],
    ['#d8a7a0', '#3d405b', '#e07a5f', '#fff'],
  ] as const);
  // Rings run from radius 42 to 92. Every third one, starting at 42, is brighter.
  const grooves = times(11, (i) =>
    disc(0, 0, 42 + i * 5, 'none', `stroke="#fff" stroke-opacity="${i % 3 ? 0.05 : 0.11}" stroke-width="1"`),
  );
  // Two opposite wedges, half a turn apart, act as reflections. They stay outside the rotating
  // group because the light does not turn with the record.
  const shine = [0.08, 0.58].map((turn) =>
    shape(
      `M0 0L${pointOnCircle(97, turn).join(' ')}A97 97 0 0 1 ${pointOnCircle(97, turn + 0.07).join(' ')}Z`,
      '#fff',
      'opacity=".09"',
    ),
  );
  // Only the label turns, since the plain rings would look the same at any angle. It makes one
  // full turn as `time` goes from 0 to 1, so the loop closes.
  const middle = `<g transform="rotate(${round(time * 360)})">${disc(0, 0, 35, label)}${line('M-20-11H20M-14-18H14', ink, 3)}${shape('M-22 12H22A25 25 0 0 1-22 12Z', ink, 'opacity=".85"')}</g>`;
  const disk =
    disc(3, 5, 101, '#000', 'opacity=".25"') +
    disc(0, 0, 100, '#1d1c22') +
    grooves.join('') +
    shine.join('') +
    middle +
    disc(0, 0, 3.4, '#d9d6cf');
  // The arm uses the coordinates of the turntable, not those of the disk, which is moved by -22
  // -2.
  const arm =
    disc(118, -98, 20, '#2c2a33') +
    disc(118, -98, 12, '#c9ccd1') +
    line('M118-98L112 8L74 52', '#d6d9dd', 6) +
    place(70, 56, 1, box(-8, -7, 20, 14, '#2c2a33', 3), -48);
  const knobs =
    disc(118, 92, 11, '#d9d6cf') + disc(118, 92, 4, '#8a8890') + box(82, 100, 18, 7, '#f4845f', 3);
  const size = unit / 330;
  // Each strip is half as high as the distance between strips, so light and dark bands alternate
  // down to the bottom edge.
  const planks = times(Math.ceil(height / (unit * 0.2)), (i) =>
    box(0, i * unit * 0.2, width, unit * 0.1, '#000', 0, 'opacity=".035"'),
  );
  // Even covers lie at the bottom edge and odd ones at the top. The step of 0.53 modulo 1 puts the
  // first four at 0.1, 0.63, 0.16 and 0.69 of the width, so two neighbours in the list do not lie
  // on top of each other.
  const covers = times(8, (i) =>
    place(
      width * ((i * 0.53 + 0.1) % 1),
      height * (i % 2 ? 0.02 : 0.98) + random.between(-20, 20),
      size * 1.1,
      box(-62, -62, 124, 124, random.pick(['#2a9d8f', '#e76f51', '#f4f1de', '#6d597a', '#33658a']), 3) +
        disc(0, 0, 34, random.pick(['#f9c74f', '#fff', '#264653'])) +
        disc(0, 0, 16, random.pick(['#e07a5f', '#81b29a'])),
      random.between(-30, 30),
    ),
  );
  // The turntable comes after the covers and hides any part of them that reaches under it. Its
  // shadow has the same size as the plinth, moved by 4 and 6.
  return [
    background(canvas, table),
    ...planks,
    ...covers,
    place(
      width / 2,
      height / 2,
      size,
      box(-138, -122, 284, 252, '#000', 14, 'opacity=".18"') +
        box(-142, -128, 284, 252, plinth, 14) +
        place(-22, -2, 1, disk) +
        arm +
        knobs,
    ),
  ].join('');
}

function books(canvas: Canvas) {
  const { random, width, height, unit } = canvas;
  // Dividing the height by a whole number of rows makes the shelves fill it exactly. A height of
  // one `unit` gives 3 rows.
  const rows = Math.max(2, Math.round(height / (unit * 0.34)));
  const step = height / rows;
  const colors = [
    '#c8553d',
    '#f2c078',
    '#2f6f73',
    '#e8e1cf',
    '#4a5a86',
    '#8aa17b',
    '#d98c8c',
    '#3a3a4a',
    '#e09f3e',
    '#7d5a80',
  ];
  // Two collectors keep the labels and shading apart from the spines, so that all of them can be
  // output on top of all the books.
  const [brushes, marks] = [new Brushes(), new Brushes()];
  // The callback does two things: it paints boards and books into the shared brushes and returns
  // the pot of its row. The brushes may be turned into markup only after this has run for all
  // rows.
  const pots = times(rows, (row) => {
    // The board and its darker edge take 0.06 and 0.02 of a step, so they end exactly where the
    // next row starts. The tallest book reaches up to 0.16 of the row and stays below the dark
    // strip at the top.
    const floor = (row + 0.92) * step;
    brushes.paint('#4d352b', boxPath(0, row * step, width, step * 0.1));
    brushes.paint('#9a6a42', boxPath(0, floor, width, step * 0.06));
    brushes.paint('#7a5032', boxPath(0, floor + step * 0.06, width, step * 0.02));
    const potX = random.next() * width * 0.8;
    const potWidth = unit * 0.12;
    // Fills the shelf from just outside the left edge; the last book may stick out on the right.
    for (let x = -unit * 0.01; x < width;) {
      const bookWidth = unit * random.between(0.028, 0.062);
      const bookHeight = step * random.between(0.52, 0.76);
      const color = random.pick(colors);
      const top = floor - bookHeight;
      // A book that would touch the space of the pot is dropped and x jumps to the right side of
      // that space. The comparison is strict, so the next round no longer matches there and the
      // loop goes on. The random values of the dropped book are used up all the same.
      if (x + bookWidth > potX && x < potX + potWidth) x = potX + potWidth;
      else {
        brushes.paint(color, boxPath(x, top, bookWidth, bookHeight));
        // The two lightest spines get brown marks, because white would hardly show on them. A
        // spine has either one label or a pair of thin bands.
        marks.paint(
          ['#e8e1cf', '#f2c078'].includes(color) ? '#5b4636cc' : '#ffffffcc',
          random.chance(0.6)
            ? boxPath(x + bookWidth * 0.2, top + bookHeight * 0.14, bookWidth * 0.6, bookHeight * 0.3)
            : boxPath(x, top + bookHeight * 0.16, bookWidth, bookHeight * 0.035) +
                boxPath(x, top + bookHeight * 0.8, bookWidth, bookHeight * 0.035),
        );
        // Darkens the right 16% of the spine to make it look rounded.
        marks.paint('#00000020', boxPath(x + bookWidth * 0.84, top, bookWidth * 0.16, bookHeight));
        x += bookWidth + 1;
      }
    }
    // The second curve of a leaf takes back the offset of the first, so each leaf returns to the
    // rim of the pot. For the last one, i - 4 = 4 moves the tip by 36 and -62, and the way back is
    // -36 and 62.
    const blades = times(9, (i) =>
      scalePath(
        0,
        -44,
        1,
        `c${(i - 4) * 6 + 7}-20 ${(i - 4) * 9}-50 ${(i - 4) * 9}-62c${-(i - 4) * 2 - 8} 14 ${-(i - 4) * 9 - 5} 40 ${-(i - 4) * 9} 62z`,
      ),
    );
    // The pot is 52 / 900 = 0.058 units wide and centred in its free space of 0.12, so it does not
    // touch the books.
    return place(
      potX + potWidth / 2,
      floor,
      unit / 900,
      shape('M-26-44H26L20 0H-20Z', '#f3ede2') + shape(blades.join(''), '#5d9a60'),
    );
  });
  // The order matters: spines, then their marks, then the pots.
  return background(canvas, '#5d4034') + brushes.toSvg() + marks.toSvg() + pots.join('');
}

function cameras(canvas: Canvas) {
  const { random, unit } = canvas;
  // Called once per cell, so each camera picks its own colours.
  const camera = () => {
    const [body, top] = random.pick([
      ['#3a3a42', '#c9ccd1'],
      ['#8a4b32', '#e4dccb'],
      ['#2f6f73', '#f3ede2'],
      ['#c8553d', '#f3ede2'],
      ['#e0b04f', '#3a3a42'],
    ] as const);
    // The discs share one centre and go from large to small, since a larger one painted later
    // would hide the others. The casts are needed because the inner arrays mix numbers and
    // strings.
    const lens = [
      [46, '#2a2930'],
      [39, '#4a4953'],
      [33, '#1c1b22'],
      [25, '#33507a'],
      [15, '#1a2440'],
    ].map(([radius, color]) => disc(6, 8, radius as number, color as string));
    // The body covers only -30 to 44 of the case, so the colour of the top plate stays visible
    // above and below it.
    return [
      box(-92, -48, 192, 122, '#000', 16, 'opacity=".16"'),
      box(-60, -72, 34, 16, top, 5),
      box(40, -68, 26, 12, '#c8453b', 5),
      shape('M-34-50L-22-76H32L44-50Z', top),
      box(-96, -56, 192, 120, top, 14),
      box(-96, -30, 192, 74, body),
      ...lens,
      disc(-4, -2, 6, '#fff', 'opacity=".7"'),
      box(-82, -50, 30, 13, '#2a2930', 3),
      disc(74, -43, 7, '#2a2930'),
    ].join('');
  };
  // A camera is 192 wide and takes 192 / 255 = 0.75 of a step, which leaves room for the tilt.
  const items = cells(canvas, unit * 0.46, true).map(({ x, y, step }) =>
    place(x, y, step / 255, camera(), random.between(-16, 16)),
  );
  return background(canvas, random.pick(['#f7d6bf', '#cfe3e2', '#f6e3a8', '#d9d2ea'])) + items.join('');
}

/** The screen of a pixel game. */
function pixels(canvas: Canvas) {
  const { random, width, height, unit } = canvas;
  const size = unit / 30;
  // Rounding up lets the last column and row run over the edge instead of leaving a bare strip.
  const [columns, rows] = [Math.ceil(width / size), Math.ceil(height / size)];
  const [sky, far, grass, earth] = random.pick([
    [['#5c94fc', '#8ab4ff', '#b9d6ff'], '#4fa36b', '#7ac74f', '#a5643a'],
    [['#2b1d4f', '#5b3a86', '#c7668c'], '#402a66', '#8ad0b0', '#4a2f5c'],
    [['#f79d65', '#f9c08a', '#fde0b5'], '#c96f53', '#e9c46a', '#8a4b32'],
  ] as const);
  // Takes its position and size in blocks. The extra 0.6 makes neighbours overlap slightly, which
  // hides thin seams between them.
  const pixel = (x: number, y: number, color: string, columnCount = 1, rowCount = 1) =>
    box(x * size, y * size, columnCount * size + 0.6, rowCount * size + 0.6, color);
  const land = Math.round(rows * 0.78);
  // Turns a text map into blocks: a slash starts a new row and each character is looked up in
  // `colors`. A character without a colour, such as the dot, draws nothing. The map `g/y` gives
  // one block at x y and one right below it.
  const sprite = (x: number, y: number, map: string, colors: Record<string, string>) =>
    map
      .split('/')
      .flatMap((row, dy) =>
        row.split('').map((key, dx) => (colors[key] ? pixel(x + dx, y + dy, colors[key]) : '')),
      )
      .join('');
  // Each column is one block wide. The sum of two sines with different lengths keeps the hills
  // from repeating evenly, and the small random shift roughens them.
  const hills = times(columns, (x) => {
    const top = Math.round(
      land - rows * 0.1 - Math.sin(x / 4.4 + random.between(0, 0.2)) * 3 - Math.sin(x / 1.9) * 1.3,
    );
    return pixel(x, top, far, 1, land - top);
  });
  // A cloud is 7 blocks wide, so its start is limited to keep it inside the last column. This
  // needs more than 6 columns.
  const clouds = times(Math.ceil(rows / 9), (i) =>
    sprite(random.below(columns - 6), 2 + i * 7, '..ccc../.ccccc./ccccccc', { c: '#ffffffcc' }),
  );
  // A platform is 5 to 8 blocks wide, and the limit on x leaves at least one free column on the
  // right for normal widths.
  const platforms = times(Math.ceil(rows / 9), (i) => {
    const [x, y, platformWidth] = [
      1 + random.below(Math.max(1, columns - 9)),
      land - 7 - i * 6,
      5 + random.below(4),
    ];
    // Platforms this high are left out, so the coins, which start 3 rows above, stay below the
    // hearts in rows 1 to 4. The random values have already been used, so the later parts do not
    // depend on this test.
    if (y < 8) return '';
    return (
      pixel(x, y, grass, platformWidth) +
      pixel(x, y + 1, earth, platformWidth) +
      times(Math.ceil(platformWidth / 2), (k) =>
        sprite(x + k * 2, y - 3, 'g/y', { g: '#fff3a6', y: '#f9c74f' }),
      ).join('')
    );
  });
  // The map has 8 rows, so starting at `land - 8` puts the feet directly on the grass.
  const hero = sprite(
    Math.round(columns * 0.3),
    land - 8,
    '..rrr../.rrrrr./.sskss./.sssss./..bbb../.sbbbs./..b.b../..k.k..',
    { r: '#e4572e', s: '#ffd9b5', k: '#2c2a33', b: '#33658a' },
  );
  const heart = 'rr.rr/rrrrr/.rrr./..r..';
  const hearts = times(3, (i) => sprite(1 + i * 6, 1, heart, { r: i < 2 ? '#ff4d6d' : '#00000055' }));
  // `Math.max` keeps the range at 1 or more when there is hardly any earth below the grass.
  const soil = times(Math.round(columns * 1.6), () =>
    pixel(
      random.below(columns),
      land + 2 + random.below(Math.max(1, rows - land - 1)),
      '#00000022',
      1 + random.below(2),
    ),
  );
  // The three sky bands start a third of the land height apart but are half the rows high, so each
  // covers the end of the one before and no gap can appear. Hills, grass and earth then hide
  // whatever reaches too low.
  return [
    ...sky.map((color, i) => pixel(0, Math.round((i * land) / 3), color, columns, Math.ceil(rows / 2))),
    ...clouds,
    ...hills,
    ...platforms,
    pixel(0, land, grass, columns),
    pixel(0, land + 1, earth, columns, rows),
    ...soil,
    hero,
    ...hearts,
  ].join('');
}

/** Shelves with glazed pots. */
function pottery(canvas: Canvas) {
  const { random, width, height, unit } = canvas;
  const [wall, table] = random.pick([
    ['#f2dfce', '#b98963'],
    ['#cfdcd6', '#8f7a66'],
    ['#e7c3b0', '#80614f'],
  ] as const);
  const count = Math.max(1, Math.round(height / (unit * 0.5)));
  const step = height / count;
  // Draws one pot that stands on y 0, so it can be placed directly on a shelf.
  const vessel = () => {
    const [glaze, drip] = random.pick([
      ['#e8dcc8', '#33658a'],
      ['#c8704a', '#f3ede2'],
      ['#7fa99b', '#2f4858'],
      ['#3d405b', '#e9c46a'],
      ['#f3ede2', '#e07a5f'],
    ] as const);
    const body = random.pick([
      'M-40 0Q-66-60-26-104Q-22-112-28-122H28Q22-112 26-104Q66-60 40 0Z',
      'M-34 0Q-72-34-62-74H62Q72-34 34 0Z',
      'M-30 0Q-40-70-18-120Q-14-140-22-152H22Q14-140 18-120Q40-70 30 0Z',
    ]);
    // The height of the rim is found by looking for its number in the path text, and the half
    // width below in the same way. Anyone who changes or adds an outline must change both lines
    // too, or the drip and the opening will sit in the wrong place.
    const top = body.includes('-152') ? -152 : body.includes('-122') ? -122 : -74;
    const halfWidth = body.includes('-152') ? 22 : body.includes('-122') ? 28 : 62;
    // Each wave is 0.4 of the half width long, so five of them span the rim exactly: 5 * 11.2 = 56
    // for a half width of 28. Short and long drips alternate.
    const waves = times(
      5,
      (i) => `q${round(halfWidth * 0.2)} ${14 + (i % 2) * 16} ${round(halfWidth * 0.4)} 0`,
    ).join('');
    // The dark oval comes last and forms the opening on top of the glaze.
    return (
      oval(6, 2, 60, 8, '#000', 'opacity=".14"') +
      shape(body, glaze) +
      shape(`M${-halfWidth} ${top}H${halfWidth}V${top + 16}${`M${halfWidth} ${top}`}Z`, drip) +
      shape(`M${-halfWidth} ${top}V${top + 12}${waves}V${top}Z`, drip) +
      oval(0, top, halfWidth, halfWidth * 0.16, '#00000044')
    );
  };
  const shelves = times(count, (row) => {
    const y = (row + 1) * step - step * 0.1;
    const potCount = Math.max(2, Math.round(width / (unit * 0.3)));
    // The last factor shrinks the pots when shelves are less than half a `unit` apart: a step of
    // 0.4 units gives 0.8. The tallest pot is 152 / 400 * 1.15 = 0.437 units high, which fits
    // under the board above at a step of 0.5.
    const pots = times(potCount, (i) =>
      place(
        ((i + 0.5) / potCount) * width,
        y,
        (unit / 400) * random.between(0.85, 1.15) * Math.min(1, (step * 2) / unit),
        vessel(),
      ),
    );
    // The pots follow their own board so that their feet and shadows lie over its edge.
    return (
      box(0, y, width, step * 0.04, table) +
      box(0, y + step * 0.04, width, step * 0.03, '#000', 0, 'opacity=".1"') +
      pots.join('')
    );
  });
  return background(canvas, wall) + shelves.join('');
}

export const things = { record, books, cameras, pixels, pottery } satisfies Record<string, Draw>;
