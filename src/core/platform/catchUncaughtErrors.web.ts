/** Hands over every error that nothing else caught, those of promises included. */
export function catchUncaughtErrors(handler: (error: unknown) => void) {
  addEventListener("error", ({ error }) => handler(error));
  addEventListener("unhandledrejection", ({ reason }) => handler(reason));
}
