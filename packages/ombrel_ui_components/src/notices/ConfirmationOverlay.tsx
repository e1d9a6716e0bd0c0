import { OmbrelButton } from '../buttons/OmbrelButton';
import { OmbrelInfoPanel } from './OmbrelInfoPanel';

type Props = {
  title: string;
  description: string;
  buttonTitle: string;
  emoji?: string;
  /** Should close the surrounding dialog. */
  onClose: () => void;
};

/** The content of a dialog that confirms that something was sent, such as a report. */
export function ConfirmationOverlay({ title, description, buttonTitle, emoji = '📫', onClose }: Props) {
  return (
    <OmbrelInfoPanel image={emoji} title={title} description={description}>
      <OmbrelButton title={buttonTitle} wide onTap={onClose} />
    </OmbrelInfoPanel>
  );
}
