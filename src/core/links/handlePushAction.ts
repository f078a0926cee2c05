/*
 * Opens the page for the action that a link or push message names in its query. The name picks a
 * handler from a map, and an absent or unknown name finds none, so nothing happens.
 */
import { currentUserId } from "@/core/session/currentUserId";
import { selectableCurrencyCodes } from "@/core/session/selectableCurrencyCodes";
import { openLinkTarget } from "./linkTargets";
import type { AppLink } from "./readAppLink";
import { openBonusTarget } from "./rewardLinks";

/**
 * Each handler gets the whole query, since `promotionalBonuses` needs a second value from it.
 */
const actions = new Map<string, (query: URLSearchParams) => void>([
  ["settings", () => openLinkTarget("documents")],
  ["register", register],
  ["promotionalBonuses", openBonusTab],
  ["deposit", () => openLinkTarget("deposit")],
  ["loyaltyPoints", () => openLinkTarget(currentUserId() ? "loyalty" : "login")],
  ["openLiveChat", () => openLinkTarget("help")],
  ["openCommonChat", () => openLinkTarget("top")],
  ["openQuillanAi", () => openLinkTarget("top")],
]);

/** Handles links and push messages that name an action. */
export const handlePushAction = ({ query }: AppLink) =>
  actions.get(query.get("action") ?? "")?.(query);

function register() {
  // A guest without any selectable currency gets no page.
  if (currentUserId() || selectableCurrencyCodes().length > 0) openLinkTarget("registration");
}

function openBonusTab(query: URLSearchParams) {
  const tab = query.get("bonustab");
  if (tab === null) return;
  // "4" and "6" are matched exactly; another value, such as "5" or an empty one, leads to the
  // sport bonuses.
  openBonusTarget(tab === "4" ? "casinoBonuses" : tab === "6" ? "freeSpins" : "sportBonuses");
}
