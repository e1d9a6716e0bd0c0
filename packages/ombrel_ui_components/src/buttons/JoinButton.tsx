import { useUiTexts } from '../OmbrelUiProvider';
import { StandingButton } from './StandingButton';

type Props = {
  iJoined: boolean;
  onTap?: () => void;
  /** Fills the row. */
  wide?: boolean;
};

export function JoinButton({ iJoined, onTap, wide }: Props) {
  const { join, joinedLabel } = useUiTexts();
  return <StandingButton title={iJoined ? joinedLabel : join} isSo={iJoined} wide={wide} onTap={onTap} />;
}
