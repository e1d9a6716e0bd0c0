import type { ReactNode } from 'react';
import { ConfirmSheet } from 'ombrel_ui_components/src/sheets/ConfirmSheet';
import { strings } from '../../localization/strings';
import { untilOnline } from '../connectivity/backOnline';
import type { Result } from '../result';
import { openSheet } from './overlays';
import { tellBySheet } from './tellFailure';

interface Question {
  /** What the button does, in its own words. */
  deed: string;
  text?: string;
  /** That of the deed, where it says enough. */
  title?: string;
  /** Stands below the text, such as the person in question. */
  shown?: ReactNode;
  /** The way out, where it isn't called 'cancel'. */
  no?: string;
  /** Nothing is lost by it, so its button isn't red. */
  isHarmless?: boolean;
}

/** Asks before something that can't be undone. */
export async function askBefore(question: Question): Promise<boolean> {
  return (await ask(question, async () => true)) === true;
}

/**
 * The same where the question stays until the deed is done, and when that fails. Answers whether it was, also to somebody who
 * put the question away meanwhile, or undefined when that was without an answer.
 */
export async function askAndDo({
  act,
  ...question
}: Question & { act: () => Promise<Result<unknown, unknown>> }) {
  let isPutAway = false;
  let deed: Promise<boolean> | undefined;
  const answer = await ask(question, async () => {
    await untilOnline();
    // Without a network nothing had been sent yet, and whoever cancels means it.
    if (isPutAway) return false;
    deed = tellBySheet(act()).then((done) => 'value' in done);
    return deed;
  });
  isPutAway = true;
  return (await deed) || answer;
}

const ask = (
  { deed, text, title = deed, shown, no = strings().cancel, isHarmless }: Question,
  isDone: () => Promise<boolean>,
) =>
  openSheet<boolean>((close) => (
    <ConfirmSheet
      title={title}
      text={text}
      primary={{ label: deed, isHarmless, onTap: async () => (await isDone()) && close(true) }}
      secondary={{ label: no, onTap: () => close(false) }}
    >
      {shown}
    </ConfirmSheet>
  ));
