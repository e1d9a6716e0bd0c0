/** Does nothing on phones: there, users can paste only into text fields, or with a button that reads the clipboard. */
export const usePastedText = (_isEnabled: boolean, _onText: (text: string) => void) => {};
