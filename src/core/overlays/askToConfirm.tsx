import type { ReactNode } from 'react';
import { ConfirmSheet } from 'ombrel_ui_components/src/sheets/ConfirmSheet';
import { strings } from '../../localization/strings';
import { waitUntilOnline } from '../connectivity/backOnline';
import type { Result } from '../result';
import { openSheet } from './overlays';
import { withFailureSheet } from './withFailureMessage';

interface Question {
  /** The label of the button that confirms. */
  confirmLabel: string;
  text?: string;
  /** By default, the same as `confirmLabel`. */
  title?: string;
  /** Shown below the text, such as the user whom the action affects. */
  details?: ReactNode;
  /** The label of the button that cancels. By default, "cancel". */
  cancelLabel?: string;
  /** Nothing is lost by the action, so its button isn't red. */
  isHarmless?: boolean;
}

/** Asks the user to confirm an action that can't be undone. */
export async function askToConfirm(question: Question): Promise<boolean> {
  return (await ask(question, async () => true)) === true;
}

/**
 * Like `askToConfirm`, but also runs the action, and stays open until it succeeds. Returns true if the action succeeded,
 * and "late" if it succeeded after the dialog was dismissed. Otherwise returns false or undefined.
 */
export async function confirmAndRun({
  act,
  ...question
}: Question & { act: () => Promise<Result<unknown, unknown>> }) {
  let isDismissed = false;
  let action: Promise<boolean> | undefined;
  const answer = await ask(question, async () => {
    await waitUntilOnline();
    // The dialog was dismissed while offline: nothing was sent yet, so cancel the action.
    if (isDismissed) return false;
    action = withFailureSheet(act()).then((result) => 'value' in result);
    return action;
  });
  isDismissed = true;
  return !answer && (await action) ? 'late' : answer;
}

const ask = (
  { confirmLabel, text, title = confirmLabel, details, cancelLabel = strings().cancel, isHarmless }: Question,
  confirm: () => Promise<boolean>,
) =>
  openSheet<boolean>((close) => (
    <ConfirmSheet
      title={title}
      text={text}
      primary={{ label: confirmLabel, isHarmless, onTap: async () => (await confirm()) && close(true) }}
      secondary={{ label: cancelLabel, onTap: () => close(false) }}
    >
      {details}
    </ConfirmSheet>
  ));
