import { pickForSkin } from "./pickForSkin";

/** Whatever brands differ in when their players ask for help. */
export const chatValues = {
  /** Support fills the screen, with the help page above it that leads there. */
  get fullPageSupportChat() {
    return pickForSkin(false, {});
  },

  /** Nothing stays open behind the floating button: each talk begins anew. */
  get beginsChatsAnew() {
    return pickForSkin(false, {});
  },
};
