import type { Locator, Page } from '@playwright/test';

/** Finds the like button of a post or comment with this score. */
export const likeSwitch = (parent: Page | Locator, score: number) =>
  parent.getByRole('switch', { name: `like, ${score}`, exact: true });
