/*
 * Turns a text table into the interests that the onboarding queries read through interestsOf, one
 * entry for each row.
 */
import type { Data } from '../../../data/data.ts';
import { circleId } from '../../../sample/circles.ts';
import { sampleId } from '../../../sample/sampleId.ts';
import { interestsOf } from '../interests.ts';

/** gender | emoji | name | matching circles */
const table = `
both | 🍜 | street food | street food
both | 🎶 | music | vinyl sundays
both | 📷 | photography | film cameras, fotografía urbana
both | 📚 | books | cozy reads
female | 🍞 | baking | slow bread, street food
female | 🪴 | gardening | balcony gardens
female | 🌌 | astronomy | night sky
female | 🧶 | crafts | balcony gardens
female | 💃 | dancing | vinyl sundays
male | 🎮 | gaming | indie games
male | 🚲 | cycling | city bikes
male | 🥁 | jokes | bad puns
male | ⚽ | football | city bikes
male | 🔧 | repairing | film cameras
`;

/**
 * Entries are appended without looking for existing ones, so a second call on the same data would
 * list each interest twice.
 */
export function addSampleInterests(data: Data) {
  for (const line of table.trim().split('\n')) {
    // The photography row yields two circle ids. They are made from names alone, and
    // getCirclesForTags drops those without a circle.
    const [gender = '', emoji = '', name = '', circles = ''] = line.split(' | ');
    interestsOf(data).push({
      id: sampleId('interest', name),
      name,
      emoji,
      genders: gender === 'both' ? ['female', 'male'] : [gender],
      circleIds: circles.split(', ').map(circleId),
    });
  }
}
