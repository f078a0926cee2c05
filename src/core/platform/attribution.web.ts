import type { OutsideServices } from "./outsideServices";

/** The browser preview sends nothing to AppsFlyer. */
export const attribution: OutsideServices["attribution"] = {
  async start() {},
  async logEvent() {},
  setUser() {},
  setPushToken() {},
};
