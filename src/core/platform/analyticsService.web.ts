import type { OutsideServices } from "./outsideServices";

/** The preview has no Firebase account. */
export const analyticsService: OutsideServices["analytics"] = { logEvent() {}, setUser() {} };
