import { pickForSkin } from "./pickForSkin";

/** What differs between brands where players see their bonuses. */
export const bonusValues = {
  /** The drawings on the banners for deposit bonuses. */
  get bannerDrawings() {
    return pickForSkin<BannerDrawings>(
      { sport: "football", casino: "roulette" },
      { nalvori_am: { sport: "trophy", casino: "cards" } },
    );
  },

  /**
   * Formats the minimum and maximum deposit like all amounts. Otherwise they're shown as the partner
   * entered them.
   */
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
  /** The site's page "/frame", which is made for apps. `frameOf` is the brand's name there. */
  | { readonly frameOf: string };

interface BannerDrawings {
  readonly sport: "football" | "trophy";
  readonly casino: "roulette" | "cards";
}
