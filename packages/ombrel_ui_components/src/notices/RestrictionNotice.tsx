import { OmbrelTextButton } from '../buttons/OmbrelTextButton';
import { useUiTexts } from '../OmbrelUiProvider';
import { OmbrelInfoPanel } from './OmbrelInfoPanel';

type Props = { title: string; message: string; onClose: () => void };

/** The content of a sheet that tells users that they aren't allowed to do something. */
export function RestrictionNotice({ title, message, onClose }: Props) {
  return (
    <OmbrelInfoPanel image="🙈" title={title} description={message}>
      <OmbrelTextButton title={useUiTexts().closeAction} onTap={onClose} />
    </OmbrelInfoPanel>
  );
}
