import type { OutsideServices } from "./outsideServices";

/** Without an account, nobody asks which campaign brought the player. */
export const attribution: OutsideServices["attribution"] = {
  async start() {},
  async logEvent() {},
  setUser() {},
  setPushToken() {},
};
