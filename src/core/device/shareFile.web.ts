/** Browsers put it where they put what is downloaded. */
export async function shareFile(name: string, text: string) {
  const href = URL.createObjectURL(new Blob([text], { type: 'text/plain' }));
  Object.assign(document.createElement('a'), { href, download: name }).click();
  // The download reads it by then.
  setTimeout(() => URL.revokeObjectURL(href), 60_000);
}
