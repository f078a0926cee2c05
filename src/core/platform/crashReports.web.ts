import type { OutsideServices } from "./outsideServices";

/** Without an account, errors stand in the console alone. */
export const crashReports: OutsideServices["crashReports"] = { startCollecting() {}, record() {} };
