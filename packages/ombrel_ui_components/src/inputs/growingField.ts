/** Lets a text field grow with its text in browsers. On phones it does so by default. */
export const growingField = { fieldSizing: 'content' } as object;
