import { outsideServices } from "@/core/platform/outsideServices";

type ErrorReporter = (error: unknown, where: string) => void;

const usual: ErrorReporter = (error, where) => {
  console.error(`[${where}]`, error);
  outsideServices().crashReports.record(error, where);
};

let reporter = usual;

/**
 * Sends an error to crash reporting. Call it for everything that goes wrong, except refusals by the
 * backend.
 */
export function reportError(error: unknown, where: string) {
  reporter(error, where);
}

/** For tests. Without an argument, restores the usual reporter. */
export function setErrorReporter(next: ErrorReporter = usual) {
  reporter = next;
}
