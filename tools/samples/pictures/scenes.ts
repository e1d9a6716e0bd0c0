/*
 * Draws a landscape as SVG text: sky, sun, sometimes stars, and then hills, a bay or a city.
 * `landscape` picks the palette, the horizon and the sun's position once and hands them to the
 * other functions in a `Scene`, so that all parts agree. It also defines the gradients that `sun`
 * and `sea` refer to by id. Distance is a `depth` from 0 at the back to 1 in front, which sets
 * position and size and blends the palette's far color into its near one.
 */
import type { Canvas, Draw } from './canvas.ts';
import { mix, type Palette, palettes } from './palettes.ts';

interface Scene extends Canvas {
  palette: Palette;
  horizon: number;
  sunX: number;
}

/**
 * Rounds to whole numbers, which keeps the paths short. Small sizes use `toFixed` instead, as
 * rounding could turn them into 0.
 */
const { round } = Math;

function stars({ random, width, horizon, unit }: Scene): string {
  const star = () => {
    const [x, y, size] = [
      random.next() * width,
      random.next() * horizon,
      unit * random.between(0.001, 0.0032),
    ];
    return `<circle cx="${round(x)}" cy="${round(y)}" r="${size.toFixed(1)}" opacity="${random.between(0.4, 0.95).toFixed(2)}"/>`;
  };
  return `<g fill="#fff">${Array.from({ length: 46 }, star).join('')}</g>`;
}

function sun({ random, palette, height, unit, horizon, sunX }: Scene): string {
  // Built once, so that the glow and the disc share a centre. It lies 8% to 26% of the height
  // above the horizon.
  const center = `cx="${round(sunX)}" cy="${round(horizon - random.between(0.08, 0.26) * height)}"`;
  return `<circle ${center} r="${round(unit * 0.36)}" fill="url(#glow)"/>
<circle ${center} r="${round(unit * random.between(0.055, 0.09))}" fill="${palette.sun}"/>`;
}

/** Ridges one in front of the other, from the horizon to the lower edge. */
function hills({ random, palette, width, height, unit, horizon }: Scene, depths: number[]): string {
  const ridge = (depth: number) => {
    // The power keeps distant ridges close together: depth 0.5 lies about 34% of the way down from
    // the horizon, and depth 1 lies 82% down.
    const base = horizon + (height - horizon) * depth ** 1.25 * 0.82;
    const rise = unit * random.between(0.05, 0.13) * (1 - depth * 0.35);
    // Three waves of rising frequency with random shifts. The shift of up to 7 covers a full turn
    // of about 6.28.
    const waves = [1.1, 2.3, 5.1].map(
      (length) => [length * random.between(0.8, 1.3), random.next() * 7] as const,
    );
    // 33 points make 32 equal pieces, so the ridge starts exactly at 0 and ends exactly at
    // `width`.
    const points = Array.from({ length: 33 }, (_, step) => {
      const x = step / 32;
      // The square root gives wide canvases more hills, but also wider ones: four times the ratio
      // only doubles the waves.
      const turns = x * 6.28 * Math.sqrt(width / height);
      // Faster waves count less (1, 1/2, 1/3), so the sum stays within about 1.83 either way.
      const lift = waves.reduce(
        (sum, [length, shift], i) => sum + Math.sin(turns * length + shift) / (i + 1),
        0,
      );
      return `${round(x * width)} ${round(base - rise * (lift * 0.6 + 0.4))}`;
    });
    return `<path d="M0 ${height}L${points.join('L')}L${width} ${height}Z" fill="${mix(palette.far, palette.near, depth)}"/>`;
  };
  // `depths` must rise, because each ridge covers the ones before it.
  return depths.map(ridge).join('\n');
}

function sea({ random, palette, width, height, unit, horizon, sunX }: Scene): string {
  // Slightly below the horizon, so the water covers the foot of the distant ridge but not its top.
  const top = round(horizon + unit * 0.03);
  const glints = Array.from({ length: 12 }, (_, i) => {
    // The glints fill the upper half of the water below the sun and lie closer together near the
    // top. They fade from 0.65 to about 0.15.
    const y = round(top + (height - top) * 0.5 * (i / 12) ** 1.3 + unit * 0.008);
    const halfWidth = unit * random.between(0.03, 0.12);
    return `<path d="M${round(sunX - halfWidth)} ${y}H${round(sunX + halfWidth)}" stroke-opacity="${(0.65 - i * 0.045).toFixed(2)}"/>`;
  });
  return `<rect y="${top}" width="${width}" height="${height - top}" fill="url(#sea)"/>
<g stroke="${palette.sun}" stroke-width="${(unit * 0.006).toFixed(1)}" stroke-linecap="round">${glints.join('')}</g>`;
}

/** Rows of houses. Those in front have lit windows. */
function city({ random, palette, width, height, unit, horizon }: Scene): string {
  const row = (depth: number) => {
    const [houses, windows]: string[][] = [[], []];
    for (let x = -unit * 0.05; x < width;) {
      const houseWidth = round(unit * random.between(0.07, 0.15) * (1 + depth * 0.5));
      // Tops vary by up to 0.3 units, so houses in the back row rise above the horizon.
      const top = round(horizon + (height - horizon) * depth * 0.55 - unit * random.between(0.02, 0.3));
      houses!.push(`M${round(x)} ${height}V${top}h${houseWidth}V${height}Z`);
      const step = unit * 0.032 * (1 + depth * 0.5);
      // `depth &&` leaves the back row without windows. The inner loop stops one step before the
      // right wall, and about 28% of the places get a light.
      for (let y = top + step; depth && y < height; y += step * 1.4)
        for (let windowX = x + step * 0.7; windowX < x + houseWidth - step; windowX += step)
          if (random.chance(0.28))
            windows!.push(
              `M${round(windowX)} ${round(y)}h${round(step * 0.42)}v${round(step * 0.6)}h-${round(step * 0.42)}Z`,
            );
      // Uses the rounded width, so houses touch unless the 30% chance adds a gap.
      x += houseWidth + (random.chance(0.3) ? unit * 0.02 : 0);
    }
    const color = mix(palette.far, palette.near, 0.15 + depth * 0.75);
    return `<path d="${houses!.join('')}" fill="${color}"/><path d="${windows!.join('')}" fill="#ffe2a0" opacity="${0.35 + depth * 0.4}"/>`;
  };
  return [0, 0.5, 1].map(row).join('\n');
}

/** A landscape in soft layers. */
function landscape(canvas: Canvas): string {
  const { random, width, height } = canvas;
  const palette = random.pick(palettes);
  const scene: Scene = {
    ...canvas,
    palette,
    horizon: random.between(0.42, 0.58) * height,
    sunX: random.between(0.18, 0.82) * width,
  };
  // These are functions, so only the picked one runs and takes random values. It is called at the
  // end of the template, after the stars and the sun, which puts the land in front of them.
  const drawLand = random.pick([
    () => hills(scene, [0, 0.25, 0.5, 0.75, 1]),
    () => hills(scene, [0, 0.33, 0.66, 1]),
    () => [hills(scene, [0]), sea(scene), hills(scene, [0.66, 1])].join('\n'),
    () => city(scene),
  ]);
  const [top, middle, bottom] = palette.sky;
  // The ids `sky`, `sea` and `glow` must match the fills used here, in `sea` and in `sun`.
  return `<linearGradient id="sky" x1="0" y1="0" x2="0" y2="1"><stop stop-color="${top}"/><stop offset=".38" stop-color="${middle}"/><stop offset=".62" stop-color="${bottom}"/></linearGradient>
<linearGradient id="sea" x1="0" y1="0" x2="0" y2="1"><stop stop-color="${mix(palette.far, bottom, 0.45)}"/><stop offset="1" stop-color="${mix(palette.far, palette.near, 0.55)}"/></linearGradient>
<radialGradient id="glow"><stop stop-color="${palette.sun}" stop-opacity=".6"/><stop offset=".45" stop-color="${palette.sun}" stop-opacity=".2"/><stop offset="1" stop-color="${palette.sun}" stop-opacity="0"/></radialGradient>
<rect width="${width}" height="${height}" fill="url(#sky)"/>
${palette.isNight ? stars(scene) : ''}
${sun(scene)}
${drawLand()}`;
}

export const scenes = { scenes: landscape } satisfies Record<string, Draw>;
