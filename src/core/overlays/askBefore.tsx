import { OptionsSheet } from 'ombrel_ui_components/src/sheets/OptionsSheet';
import { strings } from '../../localization/strings';
import { openSheet } from './overlays';

/** Asks before something that can't be undone. The button names the deed, as the title does unless `title` is given. */
export async function askBefore(deed: string, text: string, title = deed): Promise<boolean> {
  const isSure = await openSheet<true>((close) => (
    <OptionsSheet
      title={title}
      text={text}
      primary={{ label: deed, onTap: () => close(true) }}
      secondary={{ label: strings().cancel, onTap: () => close() }}
    />
  ));
  return isSure === true;
}
