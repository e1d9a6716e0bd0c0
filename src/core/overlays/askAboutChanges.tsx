import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { TwoOptionSheet } from 'ombrel_ui_components/src/sheets/TwoOptionSheet';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { openSheet } from './overlays';
import { strings } from '../../localization/strings';

interface Question {
  title: string;
  text: string;
  /** Whether what was changed is fit to be saved. */
  maySave: boolean;
}

/** Asks what becomes of changes when their page is left; undefined when the person stays. */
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
