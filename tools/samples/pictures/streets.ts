/*
 * Builds three street scenes as SVG strings: a house front, a train in the dark and a bicycle by a
 * door. `drawWindow` is shared by the first and the last, and takes `random` directly because it
 * draws around 0 0 and needs no canvas size. Each scene computes its layers first and joins them
 * from back to front, so the order in the returned array decides what hides what. Some random
 * calls happen only while that array is built, after those of the parts above it. Only the train
 * scene moves: its scenery shifts by whole repeats as `time` goes from 0 to 1, so the end meets
 * the start.
 */
import type { SeededRandom } from '../../../backend/src/SeededRandom.ts';
import {
  background,
  box,
  type Canvas,
  cells,
  disc,
  type Draw,
  gradient,
  line,
  oval,
  place,
  pointOnCircle,
  round,
  shape,
  times,
} from './canvas.ts';

/**
 * Returns a window centred on 0 0, with the frame 34 to each side and 48 up and down; shutters
 * reach 52 to the side and a flower box reaches 61 down. Each call makes the same series of random
 * calls whatever it ends up showing.
 */
function drawWindow(random: SeededRandom, frame: string) {
  const glass = random.pick(['#7fb3c8', '#6aa0b8', '#ffe3a6', '#8fc0d0', '#5d8ea6']);
  // The empty string leaves bare glass. The other choices may reach past the pane, such as the
  // plant that goes down to 56, because the nested `svg` cuts them off at 44.
  const interior = random.pick([
    shape('M-30-44H-8Q-14 0-30 30Z', '#fff', 'opacity=".75"') +
      shape('M30-44H8Q14 0 30 30Z', '#fff', 'opacity=".75"'),
    shape('M-20 44C-22 26-14 20-12 14L-14-4L-7 2H1L8-4L6 14C8 20 16 26 14 44Z', '#3b3a4a') +
      line('M14 40Q27 38 24 24', '#3b3a4a', 5),
    oval(0, 36, 22, 20, '#4f8a5b') + disc(-10, 20, 8, '#68a56f') + disc(9, 18, 9, '#5b9863'),
    line('M-30-20H30M-30-6H30M-30-34H30', '#fff', 4, 'opacity=".6"'),
    '',
  ]);
  // The flowers are made even if the sill below shows none, so a window with a plain sill uses up
  // as many random values as one with flowers.
  const flowers = times(9, (i) =>
    disc(
      -32 + i * 8,
      45 - (i % 3) * 4,
      5.4,
      random.pick(['#ef6f6c', '#f9c74f', '#fff', '#5fa052', '#4c8c4a']),
    ),
  );
  // The box comes after the flowers and covers their lower parts. For the plain sill, the shadow
  // comes first and shows 3 below the ledge.
  const sill = random.chance(0.45)
    ? flowers.join('') + box(-38, 48, 76, 13, '#a9623f', 3)
    : box(-40, 47, 80, 7, '#000', 2, 'opacity=".16"') + box(-40, 45, 80, 6, frame, 2);
  // A shutter is 18 wide, so starting at -52 and 34 makes each touch the frame at -34 or 34.
  const shutters = random.chance(0.5)
    ? [-52, 34]
        .map(
          (x) =>
            box(x, -46, 18, 92, '#2f6b64', 2) +
            line(
              `M${x + 4}-34H${x + 14}M${x + 4}-18H${x + 14}M${x + 4}-2H${x + 14}M${x + 4} 14H${x + 14}M${x + 4} 30H${x + 14}`,
              '#245650',
              3,
            ),
        )
        .join('')
    : '';
  // The size and the `viewBox` of the nested `svg` are equal, so its content keeps the same
  // coordinates and is only clipped. The crossbars come after it to lie over the interior.
  return `${shutters}${box(-34, -48, 68, 96, frame, 3)}<svg x="-30" y="-44" width="60" height="88" viewBox="-30 -44 60 88">${box(-30, -44, 60, 88, glass)}${interior}</svg>${line('M0-44V44M-30-6H30', frame, 4)}${sill}`;
}

/** The front of an old apartment building. */
function facade(canvas: Canvas) {
  const { random, width, height, unit } = canvas;
  const [wall, trim, frame] = random.pick([
    ['#e9b384', '#dca273', '#fdf4e6'],
    ['#d98880', '#cd786f', '#fff3ea'],
    ['#a8c5b5', '#9ab9a8', '#f7f5ec'],
    ['#e8cf8f', '#dec27d', '#fffaf0'],
    ['#9db4cf', '#8ea7c4', '#f5f3ee'],
  ] as const);
  const windowPositions = cells(canvas, unit * 0.33);
  // Windows in one row share the same y, and the set reduces these to one value per floor, in the
  // order of the cells.
  const floors = [...new Set(windowPositions.map(({ y }) => y))];
  // Relies on at least one cell: an empty list would throw here.
  const step = windowPositions[0]!.step;
  const bricks = times(60, () =>
    box(random.next() * width, random.next() * height, unit * 0.04, unit * 0.014, trim, 2),
  );
  // A window with a flower box ends at 61 / 165 = 0.37 of a step below its centre, so a ledge at
  // 0.44 stays clear of it.
  const ledges = floors.map(
    (y) =>
      box(0, y + step * 0.44, width, unit * 0.018, trim) +
      box(0, y + step * 0.44 + unit * 0.018, width, unit * 0.006, '#000', 0, 'opacity=".1"'),
  );
  // Takes the second floor only. With a single floor the slice is empty and no washing is drawn.
  const washing = floors.slice(1, 2).map((y) => {
    const rope = y + step * 0.5;
    const clothes = times(Math.round(width / (unit * 0.11)), (i) => {
      // Both inner colour picks run for each place on the rope, whichever garment is then chosen,
      // because the whole array is built before `pick` is called.
      const sheet = random.pick([
        shape('M-16 0H16L22 14L14 18V46H-14V18L-22 14Z', random.pick(['#ef6f6c', '#fff', '#33658a'])),
        box(-15, 0, 30, 38, random.pick(['#f9c74f', '#f7f3ea', '#79b0a8'])),
        shape('M-12 0H12V44H3L0 16L-3 44H-12Z', '#3d5a80'),
      ]);
      // About one place in four stays empty. The widest garment takes 44 / 700 = 0.063 of `unit`,
      // less than the 0.11 between places, so clothes do not overlap.
      return random.chance(0.75) ? place((i + 0.5) * unit * 0.11, rope, unit / 700, sheet) : '';
    });
    return line(`M0 ${round(rope)}H${width}`, '#5b4a45', unit * 0.003) + clothes.join('');
  });
  // The washing comes last so that it hangs in front of the windows.
  return [
    background(canvas, wall),
    ...bricks,
    ...ledges,
    ...windowPositions.map(({ x, y }) => place(x, y, step / 165, drawWindow(random, frame))),
    ...washing,
  ].join('');
}

/** Houses that pass by behind a train at night. */
function nightTrain(canvas: Canvas) {
  // The train keeps its place and only shakes a little; the town and the sleepers move to the left
  // behind and below it.
  const { random, width, height, unit, time } = canvas;
  const track = height * 0.78;
  const stars = times(50, () =>
    disc(
      random.next() * width,
      random.next() * height * 0.5,
      unit * random.between(0.0012, 0.003),
      '#fff',
      'opacity=".75"',
    ),
  );
  const rows = [
    ['#3a3f73', 0.1, 1],
    ['#262a55', 0.02, 1],
  ] as const;
  const town = rows.map(([color, lift], depth) => {
    // The town repeats after `span`, which is the width rounded up to a multiple of 0.9 `unit`. A
    // width of 1.5 units gives 1.8 units and 12 houses of 0.15. It must not be less than the
    // width, or a gap would show at the right.
    const span = Math.ceil(width / unit / 0.9) * unit * 0.9;
    const count = Math.round(span / (unit * 0.15));
    const houseWidth = span / count;
    const houses = times(count, (i) => {
      const houseHeight = unit * random.between(0.18, 0.42) * (depth ? 0.8 : 1);
      const y = track - unit * lift - houseHeight;
      // Rounding down keeps the lights inside the house: a height of 0.3 units gives 5 rows, the
      // last of which ends at 0.271.
      const lights = times(Math.floor(houseHeight / (unit * 0.055)), (row) =>
        times(3, (column) =>
          random.chance(0.4)
            ? box(
                i * houseWidth + houseWidth * (0.16 + column * 0.27),
                y + unit * (0.025 + row * 0.055),
                houseWidth * 0.15,
                unit * 0.026,
                '#ffdf94',
                1,
              )
            : '',
        ).join(''),
      );
      // The box is as high as the canvas and so runs below the track, where the ground painted
      // later hides it.
      return box(i * houseWidth, y, houseWidth * 0.98, height, color) + lights.join('');
    }).join('');
    // The far row moves one span in a loop and the near row two, which gives depth. Both factors
    // must be whole numbers for the loop to close.
    const x = -((time * (depth + 1)) % 1) * span;
    // The same string is used twice, so when the first copy has moved out by one span, the second
    // stands exactly where the first began.
    return `<g id="row${depth}" transform="translate(${round(x)} 0)">${houses}<g transform="translate(${round(span)} 0)">${houses}</g></g>`;
  });
  const [carriageWidth, carriageHeight] = [unit * 0.9, unit * 0.2];
  // The first carriage starts 0.6 of its length outside the left edge. The extra one makes up for
  // that, so the train still reaches the right edge.
  const train = times(Math.ceil(width / carriageWidth) + 1, (i) => {
    const x = (i - 0.6) * carriageWidth;
    const windows = times(6, (k) => {
      // The centre at 0.13 is the middle of the window, 0.075 + 0.11 / 2.
      const head = random.chance(0.6)
        ? disc(
            x + carriageWidth * (0.13 + k * 0.145),
            track - carriageHeight * 0.42,
            unit * 0.018,
            '#4a3b52',
          ) +
          oval(
            x + carriageWidth * (0.13 + k * 0.145),
            track - carriageHeight * 0.24,
            unit * 0.03,
            unit * 0.022,
            random.pick(['#c8553d', '#33658a', '#5f8f6b']),
          )
        : '';
      return (
        box(
          x + carriageWidth * (0.075 + k * 0.145),
          track - carriageHeight * 0.72,
          carriageWidth * 0.11,
          carriageHeight * 0.44,
          '#ffe7ab',
          unit * 0.01,
        ) + head
      );
    });
    return (
      box(x, track - carriageHeight, carriageWidth * 0.985, carriageHeight, '#c8453b', unit * 0.03) +
      box(x, track - carriageHeight * 0.2, carriageWidth * 0.985, carriageHeight * 0.1, '#f3e9dc') +
      windows.join('') +
      [0.14, 0.24, 0.76, 0.86]
        .map(
          (at) =>
            disc(x + carriageWidth * at, track + unit * 0.008, unit * 0.022, '#16182f') +
            disc(x + carriageWidth * at, track + unit * 0.008, unit * 0.009, '#70759c'),
        )
        .join('')
    );
  });
  const span = unit * 0.09;
  // The sleepers pass 56 whole distances per loop. Since they shift left by up to one distance,
  // the two extra ones keep the right edge filled.
  const sleepers = times(Math.ceil(width / span) + 2, (i) =>
    box(i * span - ((time * 56) % 1) * span, track + unit * 0.04, span * 0.5, unit * 0.02, '#4b3c4a'),
  );
  const shine = times(5, (i) =>
    box(
      0,
      track + unit * 0.1 + (i * (height - track)) / 5,
      width,
      unit * 0.012,
      '#fff',
      0,
      `opacity="${(0.07 - i * 0.012).toFixed(3)}"`,
    ),
  );
  // The second, darker disc covers part of the moon and leaves a crescent. The shaking of the
  // train has four full waves per loop, so it too ends where it began.
  return [
    gradient('air', ['#0e1231', '#323a74', '#a0688f']),
    background(canvas, 'url(#air)'),
    ...stars,
    disc(width * 0.74, height * 0.16, unit * 0.07, '#fdf3d3'),
    disc(width * 0.74 + unit * 0.026, height * 0.16 - unit * 0.014, unit * 0.058, '#1b2149'),
    ...town,
    box(0, track + unit * 0.02, width, height, '#1a1c38'),
    ...sleepers,
    box(0, track + unit * 0.028, width, unit * 0.01, '#9aa0c4'),
    `<g transform="translate(0 ${round(Math.sin(time * 8 * Math.PI) * unit * 0.0016)})">${train.join('')}</g>`,
    ...shine,
  ].join('');
}

function bike(canvas: Canvas) {
  const { random, width, height, unit } = canvas;
  const [wall, brick, frame] = random.pick([
    ['#f0c9a0', '#e8bb8d', '#2a7f78'],
    ['#b9d3cf', '#abc8c3', '#d1495b'],
    ['#e8a598', '#df9688', '#2f4858'],
    ['#f3dd9a', '#ead188', '#33658a'],
  ] as const);
  const floor = height * 0.8;
  // Keeps about three in ten cells, so that bricks show only here and there in the plaster.
  const bricks = cells(canvas, unit * 0.13, true)
    .filter(() => random.chance(0.3))
    .map(({ x, y, step }) => box(x - step * 0.44, y - step * 0.2, step * 0.88, step * 0.4, brick, 4));
  // The spokes end at 49, inside the stroke of the inner ring, so their ends do not show.
  const wheel = (x: number) =>
    place(
      x,
      0,
      1,
      disc(0, 0, 56, 'none', 'stroke="#2c2a33" stroke-width="8"') +
        disc(0, 0, 50, 'none', 'stroke="#d9d4c8" stroke-width="3"') +
        times(
          14,
          (i) =>
            `<path d="M0 0L${pointOnCircle(49, i / 14).join(' ')}" stroke="#8f8c95" stroke-width="1.3"/>`,
        ).join('') +
        disc(0, 0, 6, '#2c2a33'),
    );
  const basket =
    box(66, -122, 50, 34, '#c08a4f', 6) +
    line('M70-110H112M70-99H112M80-121V-90M92-121V-90M104-121V-90', '#9c6b36', 2.4) +
    times(5, (i) =>
      disc(72 + i * 9.5, -126 - (i % 2) * 7, 8, random.pick(['#ef6f6c', '#f9c74f', '#fff', '#5fa052'])),
    ).join('');
  // The axles are at y 0. A tyre has radius 56 plus half its stroke of 8, so it touches the ground
  // at 60, where the shadow lies.
  const bicycle = [
    oval(0, 60, 150, 7, '#000', 'opacity=".16"'),
    wheel(-84),
    wheel(84),
    line('M-84 0L-38-72L-8 0ZM-38-72L52-78L-8 0M84 0L48-98', frame, 8),
    line('M-42-72L-48-92M-64-94H-32', '#2c2a33', 8),
    line('M48-98L42-110Q60-118 70-106', '#2c2a33', 6),
    disc(-8, 0, 13, '#5a5862'),
    line('M-8 0L4 20M-2 21H12', '#2c2a33', 5),
    basket,
  ];
  // A corner radius of half the width turns the top into an arch. The bottom corners get rounded
  // too, but they lie below y 0, where the pavement painted later covers them.
  const door = [
    box(-60, -270, 120, 340, '#fff6e6', 60),
    box(-50, -258, 100, 330, frame, 50),
    box(-34, -120, 30, 100, '#000', 4, 'opacity=".13"'),
    box(6, -120, 30, 100, '#000', 4, 'opacity=".13"'),
    shape('M-40-150V-206A40 40 0 0 1 40-206V-150Z', '#ffe9b0'),
    disc(40, -98, 5, '#f9c74f'),
  ];
  const size = unit / 420;
  // A wide canvas has room for a window on each side; a narrower one gets a single, smaller window
  // on the right. The second `drawWindow` call also shifts the random values used for the paving
  // stones.
  return [
    background(canvas, wall),
    ...bricks,
    place(width * 0.5 - unit * 0.22, floor, size * 1.5, door.join('')),
    ...(width > unit * 1.3
      ? [
          place(width * 0.85, floor - unit * 0.42, size * 1.6, drawWindow(random, '#fff6e6')),
          place(width * 0.12, floor - unit * 0.42, size * 1.6, drawWindow(random, '#fff6e6')),
        ]
      : [place(width * 0.82, floor - unit * 0.5, size * 1.25, drawWindow(random, '#fff6e6'))]),
    box(0, floor, width, height - floor, '#8d8478'),
    ...times(40, () =>
      box(
        random.next() * width,
        floor + random.next() * (height - floor),
        unit * 0.05,
        unit * 0.018,
        '#7f766b',
        6,
      ),
    ),
    place(width * 0.53, floor + unit * 0.02, size * 1.3, bicycle.join('')),
  ].join('');
}

/**
 * The key `night_train` differs from the function name, so look the scene up by the key.
 */
export const streets = { facade, night_train: nightTrain, bike } satisfies Record<string, Draw>;
