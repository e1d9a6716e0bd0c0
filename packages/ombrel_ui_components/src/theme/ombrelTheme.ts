import { colors, type OmbrelColors } from './colors';
import { screenWidthClass, type PhoneSize, type ScreenSize } from './phoneSize';
import { buildTextStyles, type OmbrelTextStyles } from './textStyles';

export type OmbrelTheme = {
  readonly colors: OmbrelColors;
  readonly textStyles: OmbrelTextStyles;
  /** The size of the app's window when the theme was built. */
  readonly screenSize: ScreenSize;
  readonly phoneSize: PhoneSize;
};

export function buildDefaultTheme(screenSize: ScreenSize): OmbrelTheme {
  const phoneSize = screenWidthClass(screenSize);
  return { colors, textStyles: buildTextStyles(phoneSize), screenSize, phoneSize };
}

export function valueForPhoneSize<T>({ phoneSize }: OmbrelTheme, large: T, medium: T, small: T): T {
  return { large, medium, small }[phoneSize];
}
