/** The local files of uploaded pictures, by the URLs of their stored copies. */
const localFiles = new Map<string, string>();

/** Keeps an uploaded picture visible while its stored copy at `url` loads. Call this before a view shows `url`. */
export const showLocalFileWhileLoading = (url: string, fileUri: string) => void localFiles.set(url, fileUri);

export const localFileOf = (url: string) => localFiles.get(url);
