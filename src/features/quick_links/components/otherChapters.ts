/*
 * Provides the general kinds for pages, games and links that have no entry of their own, and
 * builds a kind for partner products. None has a `type`, so clicks are reported by the item's
 * value.
 */
import type { CMSMenuIntegrationData } from "@/core/content/CMSMenuModel";
import { handleAppLink } from "@/core/links/handleAppLink";
import { openGameForMoney } from "@/core/links/openGameForMoney";
import { openWebPage } from "@/core/links/openWebPage";
import { openPage } from "@/core/navigation/openPage";
import { always, type ChapterKind } from "./ChapterKind";

/** Buttons of which the app only knows how to open them. The editors give them their titles. */
export const otherChapters = {
  content: {
    title: "",
    icon: "document",
    isShown: always,
    open: ({ value, title }) => openWebPage(value, title),
  },
  game: {
    title: "",
    icon: "casino",
    isShown: always,
    // An empty title reaches `open` as undefined, and the default turns it back into a string.
    open: ({ value, place, title = "" }) => openGameForMoney(value, place, title),
  },
  url: {
    title: "",
    icon: "link",
    isShown: always,
    open: ({ value }) => handleAppLink(value),
  },
} satisfies Record<string, ChapterKind>;

/**
 * Only an action type of exactly 0 skips the login; a missing one requires it.
 */
export const integrationChapter = (product: CMSMenuIntegrationData): ChapterKind => ({
  ...otherChapters.url,
  isForPlayers: product.profileActionType !== 0,
  open: ({ title = "" }) => openPage("PartnerProductPage", { title, product }),
});
