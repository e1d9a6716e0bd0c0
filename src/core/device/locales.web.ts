export const deviceLocales = (): readonly string[] => navigator.languages;

export const uses24HourClock = () =>
  new Intl.DateTimeFormat(undefined, { hour: 'numeric' }).resolvedOptions().hour12 === false;

export const tellLanguage = (language: string) => {
  document.documentElement.lang = language;
};
