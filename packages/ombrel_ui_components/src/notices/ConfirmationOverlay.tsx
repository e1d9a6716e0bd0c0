import { OmbrelButton } from '../buttons/OmbrelButton';
import { OmbrelInfoPanel } from './OmbrelInfoPanel';

type Props = {
  title: string;
  description: string;
  buttonTitle: string;
  emoji?: string;
  /** Closes the dialog that this stands in. */
  onConfirm: () => void;
};

/** Tells in a dialog that something has gone out, such as a report. */
export function ConfirmationOverlay({ title, description, buttonTitle, emoji = '📫', onConfirm }: Props) {
  return (
    <OmbrelInfoPanel image={emoji} title={title} description={description}>
      <OmbrelButton title={buttonTitle} wide onTap={onConfirm} />
    </OmbrelInfoPanel>
  );
}
