import { expect } from '@playwright/test';
import { type Fault, walk } from '../../tools/phone/wandering/walk.ts';
import { test } from './fixtures.ts';

// `tools/phone/wander.ts` goes further, and begins at every page.
for (const from of ['Home', 'Chat'])
  test(`nothing breaks on a short walk at random, from ${from}`, async ({ platform }) => {
    const faults: Fault[] = [];
    await walk({ platform, from, seed: 1, steps: 8 }, (fault) => faults.push(fault));
    expect(faults).toEqual([]);
  });
