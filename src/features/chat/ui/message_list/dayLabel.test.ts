import { expect, it } from 'vitest';
import { textTable } from '../../../../localization/textTable';
import { loadTranslation } from '../../../../localization/translations';
import { dayLabel } from './dayLabel';

it.each([
  ['en', ['today', 'yesterday', 'dec 25']],
  ['de', ['Heute', 'Gestern', '25. Dez.']],
  ['es', ['Hoy', 'Ayer', '25 dic']],
] as const)('formats day labels in the language "%s"', async (language, labels) => {
  const texts = textTable(language, await loadTranslation[language]());
  const label = (day: number) => dayLabel(new Date(2026, 11, day), 'Sun Dec 27 2026', texts);
  expect([27, 26, 25].map(label)).toEqual(labels);
});

it('uses the new time zone after a change', () => {
  const home = process.env.TZ;
  const labels = ['Europe/Berlin', 'Asia/Tokyo'].map((zone) => {
    process.env.TZ = zone;
    return dayLabel(new Date('2026-12-25T20:00:00Z'), 'Thu Dec 31 2026', textTable('en'));
  });
  process.env.TZ = home;
  expect(labels).toEqual(['dec 25', 'dec 26']);
});
