import type { OutsideServices } from "./outsideServices";

/** The browser preview sends no crash reports: its errors go to the console. */
export const crashReports: OutsideServices["crashReports"] = { startCollecting() {}, record() {} };
