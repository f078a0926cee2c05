import { pickForSkin } from "./pickForSkin";

/** What differs between brands where players see their bonuses. */
export const bonusValues = {
  /** What is drawn over the bonuses that a deposit page offers. */
  get bannerDrawings() {
    return pickForSkin<BannerDrawings>(
      { sport: "football", casino: "roulette" },
      { nalvori_am: { sport: "trophy", casino: "cards" } },
    );
  },

  /** The bounds of a deposit are written as amounts are, not as the partner entered them. */
  get formatsDepositBounds() {
    return pickForSkin(false, { rivolo: true, rivolo_ca: true });
  },

  /** Players ask for a bonus in the app, not on a site. */
  get takesRequests() {
    return pickForSkin(false, { rivolo: true });
  },

  /**
   * The site where players request bonuses, on the partner's subdomain "bonus". `undefined` if there is
   * none.
   */
  get requestSite() {
    return pickForSkin<BonusRequestSite | undefined>(undefined, {
      pellavo: { path: "/index.php", idName: "userid" },
      pellavo_ke: { path: "/index.php", idName: "user_id" },
      nalvori: { path: "/", idName: "userid" },
      torbelan: { frameOf: "torbelan" },
    });
  },
};

type BonusRequestSite =
  | { readonly path: "/" | "/index.php"; readonly idName: "userid" | "user_id" }
  /** A page made for apps, and its name for the brand. */
  | { readonly frameOf: string };

interface BannerDrawings {
  readonly sport: "football" | "trophy";
  readonly casino: "roulette" | "cards";
}
