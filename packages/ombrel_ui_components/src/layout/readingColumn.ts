/** For what people read: in a wide window it stays as wide as eyes can follow, in the middle. */
export const readingColumn = { width: '100%', maxWidth: 600, alignSelf: 'center' } as const;
