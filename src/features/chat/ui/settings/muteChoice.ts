import type { SheetChoice } from 'ombrel_ui_components/src/sheets/ChoiceSheet';
import type { Strings } from '../../../../localization/textTable';

export const muteChoice = (isMuted: boolean, { mute, unmute }: Strings, onTap: () => void): SheetChoice =>
  isMuted
    ? { label: unmute, icon: 'assets/images/unmute.webp', onTap }
    : { label: mute, icon: 'assets/images/mute.webp', onTap };
