/** The text that names each kind of post. */
export const postKindNames = {
  LINK: 'link',
  IMAGE: 'photo',
  VIDEO: 'video',
  POLL: 'poll',
  TEXT: 'thought',
} as const;
