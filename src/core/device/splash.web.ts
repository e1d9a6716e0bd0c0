/** Drawn by the page's own HTML, above the app, until the first page stands. */
export const splash = {
  keep() {},
  hide: () => document.getElementById('splash')?.remove(),
};
