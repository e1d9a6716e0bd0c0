/** Only needed in browsers, which load parts of the code while the app runs. */
export const reloadApp = () => {};
