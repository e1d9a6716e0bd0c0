import type { Locator, Page } from '@playwright/test';

/** The like button of a post or comment with this score. */
export const likeSwitch = (at: Page | Locator, score: number) =>
  at.getByRole('switch', { name: `like, ${score}`, exact: true });
