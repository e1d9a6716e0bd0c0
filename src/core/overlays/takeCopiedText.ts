import { strings } from '../../localization/strings';
import { readClipboard } from '../device/clipboard';
import { makeDisplayableFailure } from '../displayableFailure';
import { showFailureSheet } from './overlays';

/** For presenters: what the person has copied. None where their browser doesn't tell it, which is said. */
export async function takeCopiedText(): Promise<string | undefined> {
  const text = await readClipboard();
  if (text === undefined) void showFailureSheet(makeDisplayableFailure(strings().clipboardRefused));
  return text;
}
