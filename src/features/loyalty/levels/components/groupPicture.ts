import type { LoyaltyLevelGroup } from "@/core/content/fetchLoyaltyGroups";
import { loyaltyLevelStyleFor } from "../../LoyaltyStatusLevel";

/** For a `LevelPicture`: a medal, where the site has no picture of its own. */
export const groupPicture = ({ alias, src }: Pick<LoyaltyLevelGroup, "alias" | "src">) => ({
  ...loyaltyLevelStyleFor(alias),
  image: src,
});
