/*
 * Draws two seaside pictures as strings of SVG elements, using the shape helpers from `canvas.ts`.
 * Sizes are fractions of `unit`, `width` and `height`, so the drawings adapt to the canvas. Random
 * values set the layout while `time` only moves or fades parts of it, and no random draw depends
 * on `time`. The final array in each function is the painting order: later entries cover earlier
 * ones.
 */
import {
  box,
  disc,
  gradient,
  background,
  line,
  round,
  oval,
  place,
  shape,
  times,
  type Canvas,
  type Draw,
} from './canvas.ts';

/**
 * A sine wave between -1 and 1 that repeats whenever `time` grows by 1. `shift` is also in whole
 * cycles, so a shift of 0.5 gives the opposite motion.
 */
const oscillate = (time: number, shift = 0) => Math.sin((time + shift) * 2 * Math.PI);

function harbour(canvas: Canvas) {
  const { random, width, height, unit, time } = canvas;
  const [skyTop, skyBottom, sun, sea, deepSea] = random.pick([
    ['#f4845f', '#ffd9a8', '#fff3d6', '#e59a7b', '#3b4f77'],
    ['#7cc0dc', '#e6f4ea', '#ffffff', '#8cc6cf', '#1f5f78'],
    ['#6a5d94', '#f2b5a7', '#fff0dd', '#b58aa5', '#2c3360'],
  ] as const);
  const shore = height * 0.46;
  // The row starts 0.05 units left of the canvas, so one extra house is needed to reach the right
  // edge. With `width` equal to `unit`, 8 houses would end at 0.99 units, while 9 end at 1.12.
  const houses = times(Math.ceil(width / (unit * 0.13)) + 1, (i) => {
    const [houseWidth, houseHeight] = [unit * 0.13, unit * random.between(0.13, 0.24)];
    const [x, y] = [i * houseWidth - unit * 0.05, shore - houseHeight];
    const roof = shape(
      `M${round(x - 3)} ${round(y)}L${round(x + houseWidth / 2)} ${round(y - houseWidth * 0.45)}L${round(x + houseWidth + 3)} ${round(y)}Z`,
      '#5c4a55',
    );
    // Rows of windows are half a house width apart, and rounding down keeps the last row inside
    // the wall. A height of 0.24 units gives 0.24 / 0.065 = 3.69, so 3 rows.
    const windows = times(Math.floor(houseHeight / (houseWidth * 0.5)), (row) =>
      [0.2, 0.58]
        .map((position) =>
          box(
            x + houseWidth * position,
            y + houseWidth * (0.2 + row * 0.5),
            houseWidth * 0.22,
            houseWidth * 0.28,
            random.chance(0.5) ? '#ffe2a0' : '#46506b',
            2,
          ),
        )
        .join(''),
    );
    return (
      roof +
      box(
        x,
        y,
        houseWidth + 1,
        houseHeight,
        random.pick(['#e76f51', '#f4a261', '#e9c46a', '#2a9d8f', '#f1e3d3', '#c8553d', '#6a8caf']),
      ) +
      windows.join('')
    );
  });
  const glints = times(34, (i) => {
    const y = shore + (height - shore) * ((i + 0.5) / 34);
    // The swing of 0.35 stays below 1, so the width can't turn negative. The random shift gives
    // each glint its own rhythm.
    const halfWidth = unit * random.between(0.02, 0.1) * (1 + oscillate(time, random.next()) * 0.35);
    const x = width * random.next();
    return line(
      `M${round(x - halfWidth)} ${round(y)}H${round(x + halfWidth)}`,
      '#fff',
      unit * 0.0045,
      'opacity=".4"',
    );
  });
  // Drawn around 0 0 with the hull at the bottom and the mast reaching up to -118. `place` moves,
  // scales and tilts the result.
  const boat = (hull: string, sail: string) =>
    [
      shape('M6-112V-22H62Q44-72 6-112Z', sail),
      shape('M-4-98V-22H-42Q-30-60-4-98Z', '#fff', 'opacity=".85"'),
      line('M1-118V-16', '#5b4636', 4),
      shape('M-66-16H70Q60 14 40 16H-40Q-58 12-66-16Z', hull),
      box(-66, -18, 136, 6, '#fff'),
      oval(2, 20, 60, 5, '#000', 'opacity=".12"'),
    ].join('');
  const boats = times(Math.max(3, Math.round(width / unit) * 3), (i) => {
    // Fixed multipliers scatter the boats without random draws. Depth stays from 0.08 to below
    // 0.93: boats 0, 1 and 2 get 0.23, 0.64 and 0.20.
    const depth = ((i * 0.41 + 0.15) % 0.85) + 0.08;
    const x = width * ((i * 0.37 + 0.22) % 1);
    const y = shore + (height - shore) * depth;
    // `y` leaves out the bobbing, so the order of the boats stays the same while they move.
    return {
      y,
      svg: place(
        x,
        y + oscillate(time, i * 0.3) * unit * 0.006,
        (unit / 100) * (0.09 + depth * 0.19),
        boat(
          random.pick(['#c8553d', '#264653', '#f2efe6', '#2a9d8f']),
          random.pick(['#fff4e0', '#f9c74f', '#ef8354']),
        ),
        oscillate(time, i * 0.3 + 0.2) * 2.2,
      ),
    };
  });
  const gulls = times(5, (i) =>
    place(
      width * random.between(0.1, 0.9) + oscillate(time, i / 5) * unit * 0.03,
      height * random.between(0.08, 0.24),
      unit / 900,
      line('M-26 0Q-12-16 0 0Q12-16 26 0', '#fff', 5),
    ),
  );
  // The gradient ids must match the `url(#...)` fills. Boats are sorted by `y` so that nearer,
  // larger ones cover those behind.
  return [
    gradient('air', [skyTop, skyBottom]),
    gradient('sea', [sea, deepSea]),
    background(canvas, 'url(#air)'),
    disc(width * 0.7, height * 0.2, unit * 0.085, sun),
    ...gulls,
    ...houses,
    box(0, shore, width, height - shore, 'url(#sea)'),
    ...glints,
    ...boats.sort((a, b) => a.y - b.y).map(({ svg }) => svg),
  ].join('');
}

/** A lighthouse as high as the canvas allows. */
function tower(canvas: Canvas) {
  const { random, width, height, unit, time } = canvas;
  const bottom = height * 0.88;
  const top = height * 0.16;
  const halfBase = unit * 0.12;
  // `| 1` makes the number odd, so the top and bottom bands are both red. A tower 1.44 units high
  // gives 7.58, rounded to 8, then 9.
  const bands = Math.max(5, Math.round((bottom - top) / (unit * 0.19)) | 1);
  // The tower narrows in a straight line from `halfBase` at the bottom to 62% of it at the top.
  const halfWidthAt = (y: number) => halfBase * (0.62 + 0.38 * ((y - top) / (bottom - top)));
  const x = width / 2;
  // Each band reaches 1 further down than its share, which hides the seam to the next one.
  const stripes = times(bands, (i) => {
    const [from, to] = [top + ((bottom - top) * i) / bands, top + ((bottom - top) * (i + 1)) / bands];
    return shape(
      `M${round(x - halfWidthAt(from))} ${round(from)}H${round(x + halfWidthAt(from))}L${round(x + halfWidthAt(to))} ${round(to + 1)}H${round(x - halfWidthAt(to))}Z`,
      i % 2 ? '#f7f3ea' : '#d1495b',
    );
  });
  const lampTop = top - unit * 0.1;
  // `side` is -1 or 1. The two beams are half a cycle apart, so one brightens while the other
  // fades, with opacity between 0.14 and 0.46.
  const beam = (side: number) =>
    shape(
      `M${round(x)} ${round(lampTop + unit * 0.045)}L${round(x + side * width)} ${round(lampTop - unit * 0.16)}V${round(lampTop + unit * 0.2)}Z`,
      '#fff3c4',
      `opacity="${(0.3 + oscillate(time, side > 0 ? 0 : 0.5) * 0.16).toFixed(2)}"`,
    );
  const stars = times(60, () =>
    disc(
      random.next() * width,
      random.next() * bottom * 0.8,
      unit * random.between(0.0012, 0.003),
      '#fff',
      'opacity=".7"',
    ),
  );
  // `i * 2 + 1.25` puts each window a quarter of the way down a light band. With 5 bands, the 2
  // windows sit in bands 1 and 3, counted from 0.
  const windows = times(Math.floor(bands / 2), (i) =>
    box(
      x - unit * 0.016,
      top + ((bottom - top) * (i * 2 + 1.25)) / bands,
      unit * 0.032,
      unit * 0.06,
      '#2b3350',
      unit * 0.016,
    ),
  );
  const waves = times(6, (i) => {
    const y = bottom + unit * 0.03 + i * (height - bottom) * 0.2;
    // One repeat is a crest and a mirrored trough, together 0.1 units wide. The two extra repeats
    // make up for the start left of the canvas and its sideways swing.
    const curve = times(
      Math.ceil(width / (unit * 0.1)) + 2,
      () => `q${round(unit * 0.025)} ${round(-unit * 0.02)} ${round(unit * 0.05)} 0t${round(unit * 0.05)} 0`,
    ).join('');
    return shape(
      `M${round(-unit * 0.1 + oscillate(time, i / 6) * unit * 0.02)} ${round(y)}${curve}V${height + 9}H-200Z`,
      ['#3f6c8f', '#355f82', '#2c5274', '#244666', '#1d3b58', '#17304a'][i]!,
    );
  });
  // The beams come before the bands, so the tower covers their inner part, and the waves come last
  // to cover the foot of the rock.
  return [
    gradient('air', ['#1b2349', '#4c4f86', '#e59a8f']),
    background(canvas, 'url(#air)'),
    ...stars,
    beam(-1),
    beam(1),
    ...stripes,
    shape(
      `M${round(x)} ${round(top)}H${round(x + halfWidthAt(top))}L${round(x + halfBase)} ${round(bottom)}H${round(x)}Z`,
      '#000',
      'opacity=".1"',
    ),
    ...windows,
    box(x - halfBase * 0.86, top - unit * 0.012, halfBase * 1.72, unit * 0.022, '#2b3350', 3),
    box(x - halfBase * 0.42, lampTop, halfBase * 0.84, unit * 0.09, '#ffe9a3'),
    line(`M${round(x)} ${round(lampTop)}v${round(unit * 0.09)}`, '#2b3350', unit * 0.008),
    shape(
      `M${round(x - halfBase * 0.6)} ${round(lampTop)}Q${round(x)} ${round(lampTop - unit * 0.11)} ${round(x + halfBase * 0.6)} ${round(lampTop)}Z`,
      '#d1495b',
    ),
    shape(
      `M${round(x - unit * 0.4)} ${round(bottom + unit * 0.1)}Q${round(x - unit * 0.2)} ${round(bottom - unit * 0.06)} ${round(x)} ${round(bottom - unit * 0.02)}T${round(x + unit * 0.4)} ${round(bottom + unit * 0.1)}Z`,
      '#3a3550',
    ),
    ...waves,
  ].join('');
}

export const coast = { harbour, tower } satisfies Record<string, Draw>;
