type Handler = (error: unknown, isFatal?: boolean) => void;
/** `report` is false for errors that crash reporting records by itself. */
type Tell = (error: unknown, options: { report: boolean }) => void;

declare const ErrorUtils: { getGlobalHandler(): Handler; setGlobalHandler(handler: Handler): void };
declare const HermesInternal: {
  enablePromiseRejectionTracker?(options: {
    allRejections: boolean;
    onUnhandled: (id: number, error: unknown) => void;
  }): void;
};

/** Calls `tell` for each uncaught error, before the platform handles it. */
export function onUncaughtError(tell: Tell) {
  const before = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    tell(error, { report: false });
    before(error, isFatal);
  });
  // During development, React Native itself shows unhandled promise rejections.
  if (__DEV__) return;
  HermesInternal.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_, error) => tell(error, { report: true }),
  });
}
