import { sendSMSAsync } from 'expo-sms';
import { logError } from '../logging/logger';

/** Opens a text message to one number; whether it went out. Android never tells, so there opening it counts. */
export async function sendSms(number: string, text: string): Promise<boolean> {
  try {
    return (await sendSMSAsync([number], text)).result !== 'cancelled';
  } catch (error) {
    logError(error, 'opening a text message', { report: false });
    return false;
  }
}
