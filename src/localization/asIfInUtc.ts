/** For a format that says `timeZone: 'UTC'`: one that is kept would stay in the time zone in which it was made. */
export const asIfInUtc = (time: Date) => new Date(time.getTime() - time.getTimezoneOffset() * 60_000);
