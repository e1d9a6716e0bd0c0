import { openSheet } from '../../../../core/overlays/overlays';
import { CircleNotificationSheet } from './CircleNotificationSheet';

export const openNotificationSheet = () =>
  openSheet<boolean>((close) => <CircleNotificationSheet onClose={close} />);
