import type { ReactNode } from 'react';
import { OptionsSheet } from 'ombrel_ui_components/src/sheets/OptionsSheet';
import { strings } from '../../localization/strings';
import type { Result } from '../result';
import { openSheet } from './overlays';
import { tellBySheet } from './tellFailure';

/**
 * Asks before something that can't be undone. The button names the deed, as the title does unless `title` is given.
 * `shown` stands below the text, such as the person in question.
 */
export async function askBefore(
  deed: string,
  text: string,
  title = deed,
  shown?: ReactNode,
): Promise<boolean> {
  const isSure = await openSheet<true>((close) => (
    <OptionsSheet
      title={title}
      text={text}
      primary={{ label: deed, onTap: () => close(true) }}
      secondary={{ label: strings().cancel, onTap: () => close() }}
    >
      {shown}
    </OptionsSheet>
  ));
  return isSure === true;
}

/**
 * The same where the question stays until the deed is done, and when that fails. Answers whether it was, or undefined when
 * the question was put away without an answer.
 */
export const askAndDo = (
  deed: string,
  text: string,
  act: () => Promise<Result<unknown, unknown>>,
  title = deed,
): Promise<boolean | undefined> =>
  openSheet<boolean>((close) => (
    <OptionsSheet
      title={title}
      text={text}
      primary={{ label: deed, onTap: async () => 'value' in (await tellBySheet(act())) && close(true) }}
      secondary={{ label: strings().cancel, onTap: () => close(false) }}
    />
  ));
