import type { OutsideServices } from "./outsideServices";

/** The preview has no Firebase account; its errors go to the console. */
export const crashReports: OutsideServices["crashReports"] = { startCollecting() {}, record() {} };
