/** In browsers, reloading the page loads the latest version. */
export async function openStorePage() {
  window.location.reload();
}
