import { expect } from '@playwright/test';
import { type WalkError, walkRandomly } from '../../tools/phone/random_walks/walkRandomly.ts';
import { test } from './fixtures.ts';

// `tools/phone/randomWalks.ts` takes longer walks, starting from every page.
for (const from of ['Home', 'Chat'])
  test(`a few random taps from ${from} cause no errors`, async ({ platform }) => {
    const errors: WalkError[] = [];
    await walkRandomly({ platform, from, seed: 1, steps: 8 }, (error) => errors.push(error));
    expect(errors).toEqual([]);
  });
