/** The newest app is the one that the server has. */
export async function openStorePage() {
  window.location.reload();
}
