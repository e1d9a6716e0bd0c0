import type { Locator, Page } from '@playwright/test';

/** The arrow up of a post or a comment with this score. */
export const like = (at: Page | Locator, score: number) =>
  at.getByRole('switch', { name: `like, ${score}`, exact: true });
