/** Only browsers report which clicks belong to a double click. */
export const ignoreSecondClickOnNextPage = () => {};
