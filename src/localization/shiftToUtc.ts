/**
 * Shifts a time so that a date format with `timeZone: 'UTC'` shows the local time. Without a fixed time zone, a cached
 * format would ignore later changes of the device's time zone.
 */
export const shiftToUtc = (time: Date) => new Date(time.getTime() - time.getTimezoneOffset() * 60_000);
