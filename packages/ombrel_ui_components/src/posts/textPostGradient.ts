import type { TextPostColor } from './postShapes';

const gradients: Record<TextPostColor, readonly string[]> = {
  // Posts without a colour have white letters like the others, so they need a ground as well.
  none: ['#627186', '#4B5466', '#627186'],
  blue: ['#2C7DAC', '#2B77CA', '#6070C3'],
  purple: ['#9856D4', '#994CEE', '#7966CE'],
  yellow: ['#8F6E00', '#A06800', '#A5661C'],
  red: ['#C44C6F', '#CE4173', '#B9547C'],
  green: ['#2E8540', '#12864B', '#4F8230'],
};

/** The ground of a text post, as a style. */
export const textPostGradient = (color: TextPostColor) => ({
  backgroundImage: `linear-gradient(to right, ${gradients[color].join(', ')})`,
});
