/** Users only enter month and year. The last day never makes them older than they are. */
export const lastDayOfMonth = (year: number, month: number) => new Date(year, month + 1, 0);

const [minAge, maxAge] = [13, 100];

export function ageInYears(birthDate: Date, now: Date): number {
  const years = now.getFullYear() - birthDate.getFullYear();
  const months = now.getMonth() - birthDate.getMonth();
  const hadBirthday = months > 0 || (months === 0 && now.getDate() >= birthDate.getDate());
  return hadBirthday ? years : years - 1;
}

/** Returns true if the user may sign up. Their birth month must be over, because the day is unknown. */
export function isAgeAllowed(birthDate: Date, now: Date): boolean {
  const nextMonth = new Date(birthDate.getFullYear(), birthDate.getMonth() + 1, 1);
  const age = ageInYears(nextMonth, now);
  return age >= minAge && age <= maxAge;
}

/** "yyyy-MM-dd", in the local time zone. */
export const dayText = (day: Date) =>
  [
    String(day.getFullYear()).padStart(4, '0'),
    String(day.getMonth() + 1).padStart(2, '0'),
    String(day.getDate()).padStart(2, '0'),
  ].join('-');

/** Returns a birthday in the format of the analytics: the first day of the month, with the time of `pageOpenedAt`. */
export function reportedBirthday(day: Date, pageOpenedAt: Date): string {
  const milliseconds = String(pageOpenedAt.getMilliseconds()).padStart(3, '0');
  const time = `${pageOpenedAt.toTimeString().slice(0, 8)}.${milliseconds}000`;
  return `${dayText(new Date(day.getFullYear(), day.getMonth(), 1))}T${time}`;
}
