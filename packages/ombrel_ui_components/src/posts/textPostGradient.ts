import type { TextPostColor } from './postShapes';

const gradients: Record<TextPostColor, readonly string[]> = {
  // Posts without a color have white text too, so they also need a background.
  none: ['#627186', '#4B5466', '#627186'],
  blue: ['#86C8F5', '#6AAAF5', '#97A9F5'],
  purple: ['#BD86F5', '#A76AF5', '#A497F5'],
  yellow: ['#EDD766', '#E3C26E', '#E4C383'],
  red: ['#FF90AB', '#F4779D', '#FE9FC1'],
  green: ['#93DF78', '#61DA7C', '#A4DA7B'],
};

/** Returns the background style of a text post. White text on it needs a shadow to be readable. */
export const textPostGradient = (color: TextPostColor) => ({
  backgroundImage: `linear-gradient(to right, ${gradients[color].join(', ')})`,
});
