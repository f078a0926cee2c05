import { pickForSkin } from "./pickForSkin";

/** What differs between brands in the support chat. */
export const chatValues = {
  /** The support chat fills the screen, and shows the help page that opened it above the chat. */
  get fullPageSupportChat() {
    return pickForSkin(false, {});
  },

  /** Closing the chat ends it: the floating button always starts a new one. */
  get beginsChatsAnew() {
    return pickForSkin(false, {});
  },
};
