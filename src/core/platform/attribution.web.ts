import type { OutsideServices } from "./outsideServices";

/** The preview has no AppsFlyer account. */
export const attribution: OutsideServices["attribution"] = {
  async start() {},
  async logEvent() {},
  setUser() {},
  setPushToken() {},
};
