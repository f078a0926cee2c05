/*
 * Registers the controllers behind the casino's recommendations, icons and wins. Socket and CMS
 * client are looked up immediately and shared, while the catalog and the audience are looked up
 * only when a controller that needs them is made. The rows below keep all of these controllers for
 * as long as the app lives.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { CmsClient } from "@/core/content/CmsClient";
import { ContentAudience } from "@/core/content/ContentAudience";
import { CasinoCatalog } from "@/features/casino/catalog/CasinoCatalog";
import { CmsGameIconCache } from "@/features/casino/catalog/CmsGameIconCache";
import { RecentCasinoGamesController } from "@/features/casino/recommended/RecentCasinoGamesController";
import { SuggestedCasinoGamesController } from "@/features/casino/recommended/SuggestedCasinoGamesController";
import { TopCasinoGamesController } from "@/features/casino/recommended/TopCasinoGamesController";
import { CasinoWinsController } from "@/features/casino/wins/CasinoWinsController";
import { type RootRow, row } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

/**
 * Both the registrations and the rows are made from this list, so a new kind needs no other change
 * here, and no row can name a kind that isn't registered.
 */
const recentGamesKinds = ["all", "live", "slots"] as const;

/** The games that players see before they look for any, and what others have won with them. */
export function registerCasinoHighlights(services: ServiceLocator) {
  const socket = services.get(CorvexSocket);
  const cms = services.get(CmsClient);
  const catalog = () => services.get(CasinoCatalog);
  const audience = () => services.get(ContentAudience);
  for (const kind of recentGamesKinds) {
    // The kind is fixed for each round of the loop, so the three recipes stay apart. It is passed
    // to the controller and also used as its name.
    const create = () => new RecentCasinoGamesController(kind, socket, catalog(), audience());
    services.registerLazy(RecentCasinoGamesController, create, kind);
  }
  services.registerLazy(
    SuggestedCasinoGamesController,
    () => new SuggestedCasinoGamesController(socket, cms, catalog(), audience()),
  );
  services.registerLazy(
    TopCasinoGamesController,
    () => new TopCasinoGamesController(socket, cms, audience()),
  );
  services.registerLazy(CmsGameIconCache, () => new CmsGameIconCache(cms));
  services.registerLazy(CasinoWinsController, () => new CasinoWinsController(socket, cms));
}

/**
 * The three kinds give three rows, which with the four single controllers makes seven.
 */
export const casinoHighlightRows: readonly RootRow[] = [
  ...recentGamesKinds.map((name) => row({ type: RecentCasinoGamesController, name, when: "lazy" })),
  row({ type: SuggestedCasinoGamesController, when: "lazy" }),
  row({ type: TopCasinoGamesController, when: "lazy" }),
  row({ type: CmsGameIconCache, when: "lazy" }),
  row({ type: CasinoWinsController, when: "lazy" }),
];
