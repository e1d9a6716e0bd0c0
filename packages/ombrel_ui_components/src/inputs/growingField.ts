/** The style of a field that is as high as its text. Browsers do that only when asked to. */
export const growingField = { fieldSizing: 'content' } as object;
