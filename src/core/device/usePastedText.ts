/** Phones paste only into a field, or where a button reads the clipboard. */
export const usePastedText = (_isWanted: boolean, _onText: (text: string) => void) => {};
