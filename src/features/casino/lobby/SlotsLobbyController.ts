/*
 * Binds the category logic to the slots and reports moves between tabs. The base class calls the
 * hook once `selected` has changed, but not when a new answer of the CMS moves or replaces the
 * tab.
 */
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import type { ContentAudience } from "@/core/content/ContentAudience";
import { currentUserId } from "@/core/session/currentUserId";
import type { CasinoCatalog } from "../catalog/CasinoCatalog";
import type { CasinoCategory } from "./CasinoCategory";
import { LobbyCategories } from "./LobbyCategories";

/** The slot games, by category. */
export class SlotsLobbyController extends LobbyCategories {
  constructor(catalog: CasinoCatalog, audience: Pick<ContentAudience, "revision" | "addListener">) {
    super("slots", catalog, audience);
  }

  protected override onTabChange({ id }: CasinoCategory) {
    logAnalyticsEvent("casino_category_click", { user_id: currentUserId(), casino_category: id });
  }
}
