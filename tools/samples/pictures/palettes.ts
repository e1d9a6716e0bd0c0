export interface Palette {
  /** From the top down to the horizon. */
  sky: [string, string, string];
  sun: string;
  /** The colors of the most distant hills or houses, and of those in front. */
  far: string;
  near: string;
  isNight?: boolean;
}

export const palettes: Palette[] = [
  { sky: ['#3f5fa8', '#f2a27e', '#ffe2b8'], sun: '#fff3d6', far: '#b78aa0', near: '#2b2d4f' },
  { sky: ['#8fd0ea', '#cdeef2', '#fdf6e3'], sun: '#fffdf2', far: '#a8cfc0', near: '#1f5c57' },
  { sky: ['#171c3f', '#34386e', '#8d6a9f'], sun: '#fdf7e4', far: '#5c5690', near: '#0e1129', isNight: true },
  { sky: ['#f7b267', '#f79d65', '#fbe3c0'], sun: '#fff6e0', far: '#e7836c', near: '#6d2e46' },
  { sky: ['#6fb1c9', '#bfe0d2', '#f4f1d0'], sun: '#fffbe6', far: '#8fbf9f', near: '#24523b' },
  { sky: ['#0d2436', '#1d4a5c', '#5fa08f'], sun: '#f0fff4', far: '#2f6f70', near: '#071620', isNight: true },
  { sky: ['#c9b6f2', '#f3c6d8', '#fff0e2'], sun: '#ffffff', far: '#c79bc4', near: '#4b3b73' },
];

/** Mixes two colors. `ratio` is the share of the second color, from 0 to 1. */
export function mix(from: string, to: string, ratio: number): string {
  const channels = [1, 3, 5].map((start) => {
    const [a, b] = [from, to].map((color) => Number.parseInt(color.slice(start, start + 2), 16)) as [
      number,
      number,
    ];
    return Math.round(a + (b - a) * ratio)
      .toString(16)
      .padStart(2, '0');
  });
  return `#${channels.join('')}`;
}
