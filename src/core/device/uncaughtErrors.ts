type Handler = (error: unknown, isFatal?: boolean) => void;

declare const ErrorUtils: { getGlobalHandler(): Handler; setGlobalHandler(handler: Handler): void };

/** Hears of errors that nobody caught; what the platform does with them comes after. */
export function onUncaughtError(tell: (error: unknown) => void) {
  const before = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    tell(error);
    before(error, isFatal);
  });
}
