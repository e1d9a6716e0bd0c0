import {
  box,
  disc,
  gradient,
  ground,
  line,
  n,
  oval,
  put,
  shape,
  times,
  type Canvas,
  type Draw,
} from './canvas.ts';

const swing = (moment: number, shift = 0) => Math.sin((moment + shift) * 2 * Math.PI);

function harbour(canvas: Canvas) {
  const { random, width, height, unit, moment } = canvas;
  const [top, low, sun, sea, deep] = random.pick([
    ['#f4845f', '#ffd9a8', '#fff3d6', '#e59a7b', '#3b4f77'],
    ['#7cc0dc', '#e6f4ea', '#ffffff', '#8cc6cf', '#1f5f78'],
    ['#6a5d94', '#f2b5a7', '#fff0dd', '#b58aa5', '#2c3360'],
  ] as const);
  const shore = height * 0.46;
  const houses = times(Math.ceil(width / (unit * 0.13)) + 1, (i) => {
    const [wide, high] = [unit * 0.13, unit * random.between(0.13, 0.24)];
    const [x, y] = [i * wide - unit * 0.05, shore - high];
    const roof = shape(
      `M${n(x - 3)} ${n(y)}L${n(x + wide / 2)} ${n(y - wide * 0.45)}L${n(x + wide + 3)} ${n(y)}Z`,
      '#5c4a55',
    );
    const windows = times(Math.floor(high / (wide * 0.5)), (row) =>
      [0.2, 0.58]
        .map((at) =>
          box(
            x + wide * at,
            y + wide * (0.2 + row * 0.5),
            wide * 0.22,
            wide * 0.28,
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
        wide + 1,
        high,
        random.pick(['#e76f51', '#f4a261', '#e9c46a', '#2a9d8f', '#f1e3d3', '#c8553d', '#6a8caf']),
      ) +
      windows.join('')
    );
  });
  const glints = times(34, (i) => {
    const y = shore + (height - shore) * ((i + 0.5) / 34);
    const half = unit * random.between(0.02, 0.1) * (1 + swing(moment, random.next()) * 0.35);
    const x = width * random.next();
    return line(`M${n(x - half)} ${n(y)}H${n(x + half)}`, '#fff', unit * 0.0045, 'opacity=".4"');
  });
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
    const depth = ((i * 0.41 + 0.15) % 0.85) + 0.08;
    const x = width * ((i * 0.37 + 0.22) % 1);
    const y = shore + (height - shore) * depth;
    return {
      y,
      drawn: put(
        x,
        y + swing(moment, i * 0.3) * unit * 0.006,
        (unit / 100) * (0.09 + depth * 0.19),
        boat(
          random.pick(['#c8553d', '#264653', '#f2efe6', '#2a9d8f']),
          random.pick(['#fff4e0', '#f9c74f', '#ef8354']),
        ),
        swing(moment, i * 0.3 + 0.2) * 2.2,
      ),
    };
  });
  const gulls = times(5, (i) =>
    put(
      width * random.between(0.1, 0.9) + swing(moment, i / 5) * unit * 0.03,
      height * random.between(0.08, 0.24),
      unit / 900,
      line('M-26 0Q-12-16 0 0Q12-16 26 0', '#fff', 5),
    ),
  );
  return [
    gradient('air', [top, low]),
    gradient('sea', [sea, deep]),
    ground(canvas, 'url(#air)'),
    disc(width * 0.7, height * 0.2, unit * 0.085, sun),
    ...gulls,
    ...houses,
    box(0, shore, width, height - shore, 'url(#sea)'),
    ...glints,
    ...boats.sort((a, b) => a.y - b.y).map(({ drawn }) => drawn),
  ].join('');
}

/** A lighthouse as high as the canvas allows. */
function tower(canvas: Canvas) {
  const { random, width, height, unit, moment } = canvas;
  const foot = height * 0.88;
  const top = height * 0.16;
  const half = unit * 0.12;
  const bands = Math.max(5, Math.round((foot - top) / (unit * 0.19)) | 1);
  const edge = (y: number) => half * (0.62 + 0.38 * ((y - top) / (foot - top)));
  const x = width / 2;
  const stripes = times(bands, (i) => {
    const [from, to] = [top + ((foot - top) * i) / bands, top + ((foot - top) * (i + 1)) / bands];
    return shape(
      `M${n(x - edge(from))} ${n(from)}H${n(x + edge(from))}L${n(x + edge(to))} ${n(to + 1)}H${n(x - edge(to))}Z`,
      i % 2 ? '#f7f3ea' : '#d1495b',
    );
  });
  const light = top - unit * 0.1;
  const beam = (side: number) =>
    shape(
      `M${n(x)} ${n(light + unit * 0.045)}L${n(x + side * width)} ${n(light - unit * 0.16)}V${n(light + unit * 0.2)}Z`,
      '#fff3c4',
      `opacity="${(0.3 + swing(moment, side > 0 ? 0 : 0.5) * 0.16).toFixed(2)}"`,
    );
  const stars = times(60, () =>
    disc(
      random.next() * width,
      random.next() * foot * 0.8,
      unit * random.between(0.0012, 0.003),
      '#fff',
      'opacity=".7"',
    ),
  );
  const windows = times(Math.floor(bands / 2), (i) =>
    box(
      x - unit * 0.016,
      top + ((foot - top) * (i * 2 + 1.25)) / bands,
      unit * 0.032,
      unit * 0.06,
      '#2b3350',
      unit * 0.016,
    ),
  );
  const waves = times(6, (i) => {
    const y = foot + unit * 0.03 + i * (height - foot) * 0.2;
    const curve = times(
      Math.ceil(width / (unit * 0.1)) + 2,
      () => `q${n(unit * 0.025)} ${n(-unit * 0.02)} ${n(unit * 0.05)} 0t${n(unit * 0.05)} 0`,
    ).join('');
    return shape(
      `M${n(-unit * 0.1 + swing(moment, i / 6) * unit * 0.02)} ${n(y)}${curve}V${height + 9}H-200Z`,
      ['#3f6c8f', '#355f82', '#2c5274', '#244666', '#1d3b58', '#17304a'][i]!,
    );
  });
  return [
    gradient('air', ['#1b2349', '#4c4f86', '#e59a8f']),
    ground(canvas, 'url(#air)'),
    ...stars,
    beam(-1),
    beam(1),
    ...stripes,
    shape(
      `M${n(x)} ${n(top)}H${n(x + edge(top))}L${n(x + half)} ${n(foot)}H${n(x)}Z`,
      '#000',
      'opacity=".1"',
    ),
    ...windows,
    box(x - half * 0.86, top - unit * 0.012, half * 1.72, unit * 0.022, '#2b3350', 3),
    box(x - half * 0.42, light, half * 0.84, unit * 0.09, '#ffe9a3'),
    line(`M${n(x)} ${n(light)}v${n(unit * 0.09)}`, '#2b3350', unit * 0.008),
    shape(
      `M${n(x - half * 0.6)} ${n(light)}Q${n(x)} ${n(light - unit * 0.11)} ${n(x + half * 0.6)} ${n(light)}Z`,
      '#d1495b',
    ),
    shape(
      `M${n(x - unit * 0.4)} ${n(foot + unit * 0.1)}Q${n(x - unit * 0.2)} ${n(foot - unit * 0.06)} ${n(x)} ${n(foot - unit * 0.02)}T${n(x + unit * 0.4)} ${n(foot + unit * 0.1)}Z`,
      '#3a3550',
    ),
    ...waves,
  ].join('');
}

export const coast = { harbour, tower } satisfies Record<string, Draw>;
