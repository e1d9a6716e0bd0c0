/** Loads the latest version. The server may no longer have code that the old one would load on demand. */
export const reloadApp = () => window.location.reload();
