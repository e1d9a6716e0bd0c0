type Handler = (error: unknown, isFatal?: boolean) => void;
/** `report` is false for errors that crash reporting records by itself. */
type ErrorListener = (error: unknown, options: { report: boolean }) => void;

declare const ErrorUtils: { getGlobalHandler(): Handler; setGlobalHandler(handler: Handler): void };
declare const HermesInternal: {
  enablePromiseRejectionTracker?(options: {
    allRejections: boolean;
    onUnhandled: (id: number, error: unknown) => void;
  }): void;
};

/** Calls `listener` for each uncaught error, before the platform handles it. */
export function onUncaughtError(listener: ErrorListener) {
  const previousHandler = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    listener(error, { report: false });
    previousHandler(error, isFatal);
  });
  // During development, React Native itself shows unhandled promise rejections.
  if (__DEV__) return;
  HermesInternal.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_, error) => listener(error, { report: true }),
  });
}
