import { partnerConfig } from "@/core/backend/PartnerConfig";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { navigationValues } from "./navigationValues";
import { openPage } from "./openPage";

// The pages that take more than their name to open.

export const openHelpPage = () =>
  openPage("AppWebPage", {
    title: translate("LEFT_DRAWER.HELP"),
    url: siteConfig().cms.pages.support,
  });

/** The partner's own page about it, where there is one. */
export function openSaferGamblingPage() {
  const url = siteConfig().cms.pages.saferGambling;
  const title = translate("USER.USER_PAGE.SAFER_GAMBLING.TITLE");
  return url ? openPage("AppWebPage", { title, url }) : openPage("SaferGamblingPage");
}

/** The partner's loyalty programme, of whichever generation. `place` is where the player comes from. */
export function openLoyaltyPage(place: string) {
  const { version } = siteConfig().features.bonuses.loyaltyProgram;
  const isNew = partnerConfig().isLoyaltyV2 && version.new;
  return openPage(isNew ? "LoyaltyV2Page" : "LoyaltyProgramPage", { place });
}

export function openHorseRacingPage() {
  navigationValues.setValue("racingIndex", { index: 0 });
  return openPage("RacingLandingPage");
}

export function openGreyhoundRacingPage() {
  navigationValues.setValue("racingIndex", { index: 1 });
  return openPage("RacingLandingPage");
}

export function openEsportPrematchPage() {
  navigationValues.setValue("eSportIndex", { index: 1 });
  return openPage("ESportPage");
}
