export const deviceLocales = (): readonly string[] => navigator.languages;

let is24HourClock: boolean | undefined;
export const uses24HourClock = () =>
  (is24HourClock ??=
    new Intl.DateTimeFormat(undefined, { hour: 'numeric' }).resolvedOptions().hour12 === false);

export const setPageLanguage = (language: string) => {
  document.documentElement.lang = language;
};
