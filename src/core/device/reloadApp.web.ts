/** Fetches the app anew: a later version may have taken the place of the code that this one would ask for. */
export const reloadApp = () => window.location.reload();
