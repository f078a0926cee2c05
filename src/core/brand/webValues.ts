import { pickForSkin } from "./pickForSkin";

/** What differs between brands on partners' web pages. */
export const webValues = {
  /** The home page shows who of the player's friends is there. */
  get hasFriendsList() {
    return pickForSkin(false, {});
  },

  /** The partner's site has a blog, and the menu leads there. */
  get hasBlog() {
    return pickForSkin(false, { rivolo: true });
  },

  /** The name under which one of the small games knows the app. */
  get drolunSource() {
    return pickForSkin(1, { nalvori_am: 0 });
  },
};
