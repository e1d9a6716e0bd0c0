/** Only month and year are asked for. The last day makes nobody older than they are. */
export const lastDayOfMonth = (year: number, month: number) => new Date(year, month + 1, 0);

const [youngest, oldest] = [13, 100];

export function ageInYears(birthDate: Date, now: Date): number {
  const years = now.getFullYear() - birthDate.getFullYear();
  const months = now.getMonth() - birthDate.getMonth();
  const hadBirthday = months > 0 || (months === 0 && now.getDate() >= birthDate.getDate());
  return hadBirthday ? years : years - 1;
}

/** Whether somebody born in that month may sign up: their whole birth month has to be over. */
export function isAgeAllowed(birthDate: Date, now: Date): boolean {
  const nextMonth = new Date(birthDate.getFullYear(), birthDate.getMonth() + 1, 1);
  const age = ageInYears(nextMonth, now);
  return age >= youngest && age <= oldest;
}

/** "yyyy-MM-dd", in the person's own time. */
export const dayText = (day: Date) =>
  [
    String(day.getFullYear()).padStart(4, '0'),
    String(day.getMonth() + 1).padStart(2, '0'),
    String(day.getDate()).padStart(2, '0'),
  ].join('-');

/** The first day of the month, as analytics have a birthday: with the time of day at which it was asked for. */
export function reportedBirthday(day: Date, askedAt: Date): string {
  const milliseconds = String(askedAt.getMilliseconds()).padStart(3, '0');
  const time = `${askedAt.toTimeString().slice(0, 8)}.${milliseconds}000`;
  return `${dayText(new Date(day.getFullYear(), day.getMonth(), 1))}T${time}`;
}
