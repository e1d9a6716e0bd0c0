import { OmbrelTextButton } from '../buttons/OmbrelTextButton';
import { useUiTexts } from '../OmbrelUiProvider';
import { OmbrelInfoPanel } from './OmbrelInfoPanel';

type Props = { title: string; message: string; onClose: () => void };

/** Tells in a sheet that somebody may not do what they tried. */
export function RestrictionNotice({ title, message, onClose }: Props) {
  return (
    <OmbrelInfoPanel image="🙈" title={title} description={message}>
      <OmbrelTextButton title={useUiTexts().closeAction} onTap={onClose} />
    </OmbrelInfoPanel>
  );
}
