import { useUiTexts } from '../OmbrelUiProvider';
import { StandingButton } from './StandingButton';

type Props = {
  iJoined: boolean;
  onTap?: () => void;
  /** `Infinity` fills the row. */
  minWidth?: number;
};

export function JoinButton({ iJoined, onTap, minWidth }: Props) {
  const { join, joinedLabel } = useUiTexts();
  return (
    <StandingButton title={iJoined ? joinedLabel : join} isSo={iJoined} minWidth={minWidth} onTap={onTap} />
  );
}
