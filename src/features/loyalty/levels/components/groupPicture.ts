import type { LoyaltyLevelGroup } from "@/core/content/fetchLoyaltyGroups";
import { loyaltyLevelStyleFor } from "../../LoyaltyStatusLevel";

/** For a `LevelPicture`. Without a picture of the site's, it shows a medal. */
export const groupPicture = ({ alias, src }: Pick<LoyaltyLevelGroup, "alias" | "src">) => ({
  ...loyaltyLevelStyleFor(alias),
  image: src,
});
