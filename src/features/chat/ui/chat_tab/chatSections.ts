/** The parts of the chat tab, in their order. */
export const chatSections = ['feed', 'my_circles', 'dms'] as const;
export type ChatSection = (typeof chatSections)[number];

const count = chatSections.length;

/** The sections stand on an endless strip, one to a page: after the last one the first comes again. */
export const sectionAt = (page: number): ChatSection => chatSections[((page % count) + count) % count]!;

/** The page nearest to another one on which a section stands: on it or beside it. */
export const nearestPageOf = (section: ChatSection, page: number): number =>
  [page, page + 1, page - 1].find((near) => sectionAt(near) === section)!;
