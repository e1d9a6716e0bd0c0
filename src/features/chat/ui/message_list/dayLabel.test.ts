import { expect, it } from 'vitest';
import { textTable } from '../../../../localization/textTable';
import { loadTranslation } from '../../../../localization/translations';
import { dayLabel } from './dayLabel';

it.each([
  ['en', ['today', 'yesterday', 'dec 25']],
  ['de', ['Heute', 'Gestern', '25. Dez.']],
  ['es', ['Hoy', 'Ayer', '25 dic']],
] as const)('writes days in "%s" as its readers do', async (language, labels) => {
  const texts = textTable(language, await loadTranslation[language]());
  const label = (day: number) => dayLabel(new Date(2026, 11, day), 'Sun Dec 27 2026', texts);
  expect([27, 26, 25].map(label)).toEqual(labels);
});
