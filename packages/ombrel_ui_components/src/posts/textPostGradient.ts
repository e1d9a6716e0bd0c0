import type { TextPostColor } from './postShapes';

const gradients: Record<TextPostColor, readonly string[]> = {
  // Posts without a colour have white letters like the others, so they need a ground as well.
  none: ['#627186', '#4B5466', '#627186'],
  blue: ['#86C8F5', '#6AAAF5', '#97A9F5'],
  purple: ['#BD86F5', '#A76AF5', '#A497F5'],
  yellow: ['#EDD766', '#E3C26E', '#E4C383'],
  red: ['#FF90AB', '#F4779D', '#FE9FC1'],
  green: ['#93DF78', '#61DA7C', '#A4DA7B'],
};

/** The ground of a text post, as a style. Its white letters need a shadow to be read. */
export const textPostGradient = (color: TextPostColor) => ({
  backgroundImage: `linear-gradient(to right, ${gradients[color].join(', ')})`,
});
