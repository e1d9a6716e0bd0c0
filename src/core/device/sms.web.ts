import type { sendSms as OnPhones } from './sms';

/** Browsers hand the message to the phone that they run on, and never tell what became of it. */
export const sendSms: typeof OnPhones = async (number, text) => {
  window.location.assign(`sms:${encodeURIComponent(number)}?body=${encodeURIComponent(text)}`);
  return true;
};
