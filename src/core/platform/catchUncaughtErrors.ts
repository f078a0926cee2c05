/**
 * Routes uncaught errors and unhandled promise rejections into one handler, through two globals of
 * the phone's JavaScript environment.
 */
type Handler = (error: unknown) => void;

interface PhoneGlobals {
  readonly ErrorUtils: { setGlobalHandler(handler: Handler): void };
  /**
   * Missing on engines other than Hermes: then only the handler for uncaught errors is set.
   */
  readonly HermesInternal?: {
    enablePromiseRejectionTracker?(options: {
      allRejections: boolean;
      onUnhandled(id: number, error: unknown): void;
    }): void;
  };
}

/** Calls the handler with every uncaught error, and with unhandled rejections. */
export function catchUncaughtErrors(handler: Handler) {
  const { ErrorUtils, HermesInternal } = globalThis as unknown as PhoneGlobals;
  ErrorUtils.setGlobalHandler(handler);
  HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, error) => handler(error),
  });
}
