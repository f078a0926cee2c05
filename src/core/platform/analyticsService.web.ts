import type { OutsideServices } from "./outsideServices";

/** The browser preview sends no analytics to Firebase. */
export const analyticsService: OutsideServices["analytics"] = { logEvent() {}, setUser() {} };
