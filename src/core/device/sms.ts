import { sendSMSAsync } from 'expo-sms';
import { logError } from '../logging/logger';

/** Opens a text message and returns whether it was sent. Android never reports that, so there it counts as sent. */
export async function sendSms(number: string, text: string): Promise<boolean> {
  try {
    return (await sendSMSAsync([number], text)).result !== 'cancelled';
  } catch (error) {
    logError(error, 'opening a text message', { report: false });
    return false;
  }
}
