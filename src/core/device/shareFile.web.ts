/** Browsers download the file. */
export async function shareFile(name: string, text: string) {
  const href = URL.createObjectURL(new Blob([text], { type: 'text/plain' }));
  Object.assign(document.createElement('a'), { href, download: name }).click();
  // By then, the download has read the file.
  setTimeout(() => URL.revokeObjectURL(href), 60_000);
}
