import type { sendSms as OnPhones } from './sms';

/** Browsers open the messaging app of their device, and don't report whether the message was sent. */
export const sendSms: typeof OnPhones = async (number, text) => {
  window.location.assign(`sms:${encodeURIComponent(number)}?body=${encodeURIComponent(text)}`);
  return true;
};
