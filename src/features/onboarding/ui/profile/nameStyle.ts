/** A name in the one large field of its step. */
export const nameStyle = { fontSize: 30, lineHeight: 36 };
