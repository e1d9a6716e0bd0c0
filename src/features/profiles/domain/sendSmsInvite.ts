import { sendSms } from '../../../core/device/sms';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import { strings } from '../../../localization/strings';

/** The text for inviting friends who don't use the app yet. */
export const invitationText = () => strings().followMeOnProfileLink(locate(UserStore).value.user.shareLink);

/** Returns true if the message was sent. */
export const sendSmsInvite = (phoneNumber: string) => sendSms(phoneNumber, invitationText());
