import { expect, test } from 'vitest';
import { buildDefaultTheme, valueForPhoneSize } from './ombrelTheme';

test.each([
  [360, 'small', 26, 48],
  [375, 'small', 26, 48],
  [375.5, 'medium', 26, 48],
  [390, 'medium', 26, 48],
  [390.5, 'large', 29, 50],
  [NaN, 'large', 29, 50],
])('a screen %d points wide counts as %s', (width, phoneSize, bold26, semiBold48) => {
  const theme = buildDefaultTheme({ width, height: 800 });
  expect(valueForPhoneSize(theme, 'large', 'medium', 'small')).toBe(phoneSize);
  expect(theme.textStyles.bold26).toMatchObject({ fontSize: bold26, lineHeight: bold26 * 1.2 });
  expect(theme.textStyles.semiBold48.fontSize).toBe(semiBold48);
});
