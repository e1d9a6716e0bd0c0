/** The sections of the chat tab, in order. */
export const chatSections = ['feed', 'my_circles', 'dms'] as const;
export type ChatSection = (typeof chatSections)[number];

const count = chatSections.length;

/** Returns the section on this page. The user can swipe endlessly in both directions, so the sections repeat. */
export const sectionAt = (page: number): ChatSection => chatSections[((page % count) + count) % count]!;

/** The nearest page with this section: `page` itself or one next to it. */
export const nearestPageOf = (section: ChatSection, page: number): number =>
  [page, page + 1, page - 1].find((candidate) => sectionAt(candidate) === section)!;
