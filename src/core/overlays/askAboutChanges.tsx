import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { TwoOptionSheet } from 'ombrel_ui_components/src/sheets/TwoOptionSheet';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { openSheet } from './overlays';
import { strings } from '../../localization/strings';

interface Question {
  title: string;
  text: string;
  /** Whether the changes are valid and can be saved. */
  maySave: boolean;
}

/** Asks whether to save or discard changes before leaving a page. Returns undefined if the user stays. */
export function askAboutChanges({ title, text, maySave }: Question) {
  const { saveChanges, discardChanges } = strings();
  return openSheet<'save' | 'discard'>((close) => (
    <TwoOptionSheet title={title} text={text} onCancel={() => close()}>
      <OmbrelButton
        {...outlined(colors.blue[600])}
        title={saveChanges}
        onTap={maySave ? () => close('save') : undefined}
      />
      <OmbrelButton {...outlined(colors.red[600])} title={discardChanges} onTap={() => close('discard')} />
    </TwoOptionSheet>
  ));
}

const outlined = (color: string) => ({ style: 'outlined', contentColor: color, wide: true }) as const;
