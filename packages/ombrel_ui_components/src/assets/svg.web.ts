/** Browsers support these elements natively. */
export const Circle = 'circle';
/**
 * SVG element names are case-sensitive, so the capitals inside these strings have to stay.
 */
export const ClipPath = 'clipPath';
export const Defs = 'defs';
export const ForeignObject = 'foreignObject';
export const LinearGradient = 'linearGradient';
export const Path = 'path';
export const Stop = 'stop';
export const Svg = 'svg';
