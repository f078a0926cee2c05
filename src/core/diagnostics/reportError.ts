import { outsideServices } from "@/core/platform/outsideServices";

type ErrorReporter = (error: unknown, where: string) => void;

const usual: ErrorReporter = (error, where) => {
  console.error(`[${where}]`, error);
  outsideServices().crashReports.record(error, where);
};

let reporter = usual;

/** The one door to crash reports, for everything that isn't a refusal by the backend. */
export function reportError(error: unknown, where: string) {
  reporter(error, where);
}

/** The test kit says where reports go; without an argument, where they always do. */
export function setErrorReporter(next: ErrorReporter = usual) {
  reporter = next;
}
