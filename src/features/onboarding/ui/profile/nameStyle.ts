/** For the large text field of the steps that ask for a name. */
export const nameStyle = { fontSize: 30, lineHeight: 36 };
