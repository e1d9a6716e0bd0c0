/** The HTML page shows the splash screen above the app until the first page is rendered. */
export const splash = {
  keep() {},
  hide: () => document.getElementById('splash')?.remove(),
};
