import { expect } from '@playwright/test';
import { type Fault, walk } from '../../tools/phone/wandering/walk.ts';
import { test } from './fixtures.ts';

// `tools/phone/wander.ts` takes longer walks, starting from every page.
for (const from of ['Home', 'Chat'])
  test(`a few random taps from ${from} cause no errors`, async ({ platform }) => {
    const faults: Fault[] = [];
    await walk({ platform, from, seed: 1, steps: 8 }, (fault) => faults.push(fault));
    expect(faults).toEqual([]);
  });
