/** Shifts a time for a format with `timeZone: 'UTC'`. Any other cached format would keep its first time zone. */
export const asIfInUtc = (time: Date) => new Date(time.getTime() - time.getTimezoneOffset() * 60_000);
