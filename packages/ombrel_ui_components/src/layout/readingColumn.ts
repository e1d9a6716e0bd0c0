/** For content to read: limits its width in wide windows and centers it. */
export const readingColumn = { width: '100%', maxWidth: 600, alignSelf: 'center' } as const;
