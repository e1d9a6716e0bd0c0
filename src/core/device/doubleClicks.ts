/** Only browsers tell which clicks belong together. */
export const keepDoubleClicksOnTheirPage = () => {};
