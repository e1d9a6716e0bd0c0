import { sendSms } from '../../../core/device/sms';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import { strings } from '../../../localization/strings';

/** What one writes to friends who aren't here yet. */
export const invitationText = () => strings().followMeOnProfileLink(locate(UserStore).value.user.shareLink);

/** Whether the message went out. */
export const sendSmsInvite = (phoneNumber: string) => sendSms(phoneNumber, invitationText());
