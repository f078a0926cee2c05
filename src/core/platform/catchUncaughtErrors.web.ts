/** Calls the handler with every uncaught error, and with unhandled rejections. */
export function catchUncaughtErrors(handler: (error: unknown) => void) {
  addEventListener("error", ({ error }) => handler(error));
  addEventListener("unhandledrejection", ({ reason }) => handler(reason));
}
