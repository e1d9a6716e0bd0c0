import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { InputDisabledNotice } from 'ombrel_ui_components/src/notices/InputDisabledNotice';
import { useStrings } from '../../../localization/strings';
import type { Circle } from '../../circles/domain/circle';
import { mayChatOnceJoined } from '../../circles/domain/circleRights';

interface Props {
  circle: Circle | undefined;
  isJoining: boolean;
  onJoin: () => void;
}

/** In the place of the field to write in: why one can't write, or what to do about it. */
export function ChatClosed({ circle, isJoining, onJoin }: Props) {
  const { chatDisabledOrNoPermission, joinCapitalized } = useStrings();
  if (!isJoining && !mayChatOnceJoined(circle))
    return <InputDisabledNotice message={chatDisabledOrNoPermission} />;
  return (
    <InputDisabledNotice>
      <OmbrelButton title={joinCapitalized} wide busy={isJoining} onTap={onJoin} />
    </InputDisabledNotice>
  );
}
