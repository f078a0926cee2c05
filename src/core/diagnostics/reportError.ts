type ErrorReporter = (error: unknown, where: string) => void;

const toConsole: ErrorReporter = (error, where) => console.error(`[${where}]`, error);

let reporter = toConsole;

/** The one door to crash reports, for everything that isn't a refusal by the backend. */
export function reportError(error: unknown, where: string) {
  reporter(error, where);
}

/** Start-up and the test kit say where reports go; without an argument, to the console. */
export function setErrorReporter(next: ErrorReporter = toConsole) {
  reporter = next;
}
