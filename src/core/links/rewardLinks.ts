import { openPage } from "@/core/navigation/openPage";
import { requireLogin } from "@/core/navigation/requireLogin";
import { isBonusAllowed } from "@/core/session/isBonusAllowed";
import { type LinkTargetName, linkPlace, openLinkTarget } from "./linkTargets";
import { type AppLink, segmentAfter } from "./readAppLink";

/** Parts of the player's bonuses, by the names that the site gives them. */
const bonusPages: Readonly<Record<string, LinkTargetName>> = {
  CASINO: "casinoBonuses",
  "CASINO-FREE-SPINS": "freeSpins",
  "LOYALTY-POINTS": "loyalty",
  "EXCHANGE-SHOP": "loyaltyShop",
  "BONUS-HISTORY": "bonusHistory",
  "REFER-TO-FRIEND": "referFriend",
  "BONUS-REQUEST": "bonusRequest",
};

/** One of the bonus pages; the sport bonuses for any name that the site doesn't use. */
export const openBonusesLink = (page = "") =>
  openBonusTarget(new Map(Object.entries(bonusPages)).get(page.toUpperCase()) ?? "sportBonuses");

/** Opens nothing for players who get no bonuses. */
export function openBonusTarget(target: LinkTargetName) {
  if (isBonusAllowed()) openLinkTarget(target);
}

/** Opens the achievement that the link names, or the page with all of them. */
export function openAchievementDetailsLink(link: AppLink) {
  const achievementKey = segmentAfter(link, "achievementDetails");
  if (!achievementKey) return openLinkTarget("achievements");
  requireLogin(() => openPage("AchievementDetailsPage", { achievementKey }), linkPlace);
}
