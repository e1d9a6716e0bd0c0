import { plural } from '../plural';

/** How long ago something was, and the months. */
export const translatedTexts = {
  today: 'Today',
  yesterday: 'Yesterday',
  daysAgo: (count: number) => `${count} days ago`,
  monthAgo: 'Month ago',
  hoursAgo: (count: number) => `${count} ${plural.en(count, 'hour', 'hours')} ago`,
  monthsAgo: (count: number) => `${count} months ago`,
  yearAgo: 'Year ago',
  yearsAgo: (count: number) => `${count} years ago`,
};

export const englishOnlyTexts = {
  minutesAgo: (minutes: number) => `${minutes} minutes ago`,
  oneDayAgo: '1 day ago',
  oneMonthAgo: '1 month ago',
  oneMinuteAgo: '1 minute ago',
  oneYearAgo: '1 year ago',
  secondsAgoText: (count: number) => `${count} ${plural.en(count, 'second', 'seconds')} ago`,
  monthJanuary: 'January',
  monthFebruary: 'February',
  monthMarch: 'March',
  monthApril: 'April',
  monthMay: 'May',
  monthJune: 'June',
  monthJuly: 'July',
  monthAugust: 'August',
  monthSeptember: 'September',
  monthOctober: 'October',
  monthNovember: 'November',
  monthDecember: 'December',
};
