import { partnerConfig } from "@/core/backend/PartnerConfig";
import { siteConfig } from "@/core/config/siteConfig";
import { isWebAddress } from "@/core/links/isWebAddress";
import { partnerUrl } from "@/core/links/partnerUrl";
import { translate } from "@/core/localization/translate";
import { closePage } from "./closePage";
import { navigationValues } from "./navigationValues";
import { openPage } from "./openPage";
import { returnToPage } from "./returnTo";

// Functions for pages that need more than a call of `openPage`, such as a tab to select first.

/** Opens help: an information page with a button for support, or a web page of the partner. */
export function openHelpPage() {
  const title = translate("LEFT_DRAWER.HELP");
  const { support } = siteConfig().cms.pages;
  if (isWebAddress(support)) return openPage("AppWebPage", { title, url: support });
  return openPage("InformationPage", { title, slug: support, withSupport: true });
}

/**
 * Opens the partner's web page about safer gambling, or the app's own page if the partner has no site.
 */
export function openSaferGamblingPage() {
  const title = translate("USER.USER_PAGE.SAFER_GAMBLING.TITLE");
  const chosen = siteConfig().cms.pages.saferGambling;
  if (chosen) return openPage("AppWebPage", { title, url: chosen });
  const usual = partnerUrl("/safer-gambling", "www");
  if (usual) return openPage("AppWebPage", { title, url: usual.href, isBare: true });
  return openPage("SaferGamblingPage");
}

/**
 * Opens the page where players prove who they are. If it's open already, returns to it and keeps what
 * they've entered.
 */
export function openDocumentsPage() {
  navigationValues.setValue("documentsIndex");
  if (!returnToPage("DocumentsPage")) openPage("DocumentsPage");
}

/**
 * Opens the partner's loyalty programme: the old or the new version. `place` is where the player comes
 * from.
 */
export function openLoyaltyPage(place: string) {
  const { version } = siteConfig().features.bonuses.loyaltyProgram;
  const isNew = partnerConfig().isLoyaltyV2 && version.new;
  return openPage(isNew ? "LoyaltyV2Page" : "LoyaltyProgramPage", { place });
}

export const openLoyaltyShopPage = (place: string) =>
  openPage("LoyaltyExchangeShopPage", { place });

export function openHorseRacingPage(title?: string) {
  navigationValues.setValue("racingIndex", { index: 0 });
  return openPage("RacingLandingPage", { title });
}

export function openGreyhoundRacingPage() {
  navigationValues.setValue("racingIndex", { index: 1 });
  return openPage("RacingLandingPage");
}

export function openEsportLivePage() {
  navigationValues.setValue("eSportIndex", { index: 0 });
  return openPage("ESportPage");
}

export function openEsportPrematchPage() {
  navigationValues.setValue("eSportIndex", { index: 1 });
  return openPage("ESportPage");
}

export function openSportTournamentsPage(place: string, title?: string) {
  navigationValues.setValue("tournamentsScreenIndex", { index: 0 });
  return openPage("TournamentsPage", { place, title });
}

export function openCasinoTournamentsPage(place: string, title?: string) {
  navigationValues.setValue("tournamentsScreenIndex", { index: 1 });
  return openPage("TournamentsPage", { place, title });
}

/**
 * Opens the latest entries of the balance history, for players who want to check a payment. Closes a
 * history that is already open, since it may be stale.
 */
export function openLatestMovements() {
  closePage("BalanceHistoryPage");
  return openPage("BalanceHistoryPage", { showsLatest: true });
}

/** The site's "Games" section: casino games outside the lobbies. */
export const openGamesChapterPage = (title?: string) => openPage("GamesChapterPage", { title });

/** All promotions, or those of a section, by its name in links. */
export function openPromotionsPage(section?: string) {
  if (section) navigationValues.setValue("promotionsScreenIndex", { key: section });
  return openPage("PromotionsPage");
}

export const openPromotionDetailsPage = (promotionId: number) =>
  openPage("PromotionDetailsPage", { promotionId });

export const openInformationPage = (slug: string, title?: string) =>
  openPage("InformationPage", { slug, title });
