type Handler = (error: unknown, isFatal?: boolean) => void;
/** `report` is false for what the crash reports hear of by themselves. */
type Tell = (error: unknown, options: { report: boolean }) => void;

declare const ErrorUtils: { getGlobalHandler(): Handler; setGlobalHandler(handler: Handler): void };
declare const HermesInternal: {
  enablePromiseRejectionTracker?(options: {
    allRejections: boolean;
    onUnhandled: (id: number, error: unknown) => void;
  }): void;
};

/** Hears of errors that nobody caught; what the platform does with them comes after. */
export function onUncaughtError(tell: Tell) {
  const before = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    tell(error, { report: false });
    before(error, isFatal);
  });
  // While developing, React Native shows those in promises itself.
  if (__DEV__) return;
  HermesInternal.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_, error) => tell(error, { report: true }),
  });
}
