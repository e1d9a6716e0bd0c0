import { useUiTexts } from '../OmbrelUiProvider';
import { StatusToggleButton } from './StatusToggleButton';

type Props = {
  iJoined: boolean;
  onTap?: () => void;
  /** Fills the row. */
  wide?: boolean;
};

export function JoinButton({ iJoined, onTap, wide }: Props) {
  const { join, joinedLabel } = useUiTexts();
  return <StatusToggleButton title={iJoined ? joinedLabel : join} isOn={iJoined} wide={wide} onTap={onTap} />;
}
