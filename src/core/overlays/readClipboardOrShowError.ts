import { strings } from '../../localization/strings';
import { readClipboard } from '../device/clipboard';
import { makeDisplayableFailure } from '../displayableFailure';
import { showFailureSheet } from './overlays';

/** For presenters: reads the clipboard. If the browser refuses, shows an error and returns undefined. */
export async function readClipboardOrShowError(): Promise<string | undefined> {
  const text = await readClipboard();
  if (text === undefined) void showFailureSheet(makeDisplayableFailure(strings().clipboardRefused));
  return text;
}
