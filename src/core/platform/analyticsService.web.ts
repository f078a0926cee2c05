import type { OutsideServices } from "./outsideServices";

/** Nobody counts what happens without an account. */
export const analyticsService: OutsideServices["analytics"] = { logEvent() {}, setUser() {} };
