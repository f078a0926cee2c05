import { pickForSkin } from "./pickForSkin";

/** What differs between brands on web pages inside the app. */
export const webValues = {
  /** The home page shows the list of the player's friends. */
  get hasFriendsList() {
    return pickForSkin(false, {});
  },

  /** The partner's site has a blog, and the menu leads there. */
  get hasBlog() {
    return pickForSkin(false, { rivolo: true });
  },

  /** The `source` in this mini game's URL: see `miniGamePages`. */
  get drolunSource() {
    return pickForSkin(1, { nalvori_am: 0 });
  },
};
