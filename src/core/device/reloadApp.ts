/** Only browsers fetch the app's code while it runs. */
export const reloadApp = () => {};
