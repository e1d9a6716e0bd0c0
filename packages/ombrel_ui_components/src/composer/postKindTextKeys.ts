/** The keys of the texts that name each type of post. */
export const postKindTextKeys = {
  LINK: 'link',
  IMAGE: 'photo',
  VIDEO: 'video',
  POLL: 'poll',
  TEXT: 'thought',
} as const;
