/** Browsers download the file. */
export async function shareFile(name: string, text: string) {
  const href = URL.createObjectURL(new Blob([text], { type: 'text/plain' }));
  Object.assign(document.createElement('a'), { href, download: name }).click();
  // Wait a minute: the download may still be reading the file.
  setTimeout(() => URL.revokeObjectURL(href), 60_000);
}
