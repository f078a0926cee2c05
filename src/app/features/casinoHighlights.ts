/*
 * Registers the controllers behind the casino's highlights and lists a row for each of them. The
 * socket and the CMS client are looked up as soon as register runs, while the session, the
 * catalogue and the audience are looked up inside the creating functions. One list of kinds drives
 * both the registrations and the rows of recent games, so the names on the two sides agree.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { CmsClient } from "@/core/content/CmsClient";
import { ContentAudience } from "@/core/content/ContentAudience";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { CasinoCatalog } from "@/features/casino/catalog/CasinoCatalog";
import { CmsGameIconCache } from "@/features/casino/catalog/CmsGameIconCache";
import { RecentCasinoGamesController } from "@/features/casino/recommended/RecentCasinoGamesController";
import { SuggestedCasinoGamesController } from "@/features/casino/recommended/SuggestedCasinoGamesController";
import { TopCasinoGamesController } from "@/features/casino/recommended/TopCasinoGamesController";
import { CasinoWinsController } from "@/features/casino/wins/CasinoWinsController";
import { row } from "../RootControllers";
import type { Feature } from "./Feature";

/**
 * With three kinds, the loop in register makes three registrations and the map in rows makes three
 * rows. A kind added here reaches both.
 */
const recentGamesKinds = ["all", "live", "slots"] as const;

/** Recent, suggested and top casino games, and other players' wins. */
export const casinoHighlights: Feature = {
  register(services) {
    const socket = services.get(CorvexSocket);
    // Wrapped in a function, so that register can run before the session itself has been
    // registered. The same holds for the catalogue and the audience.
    const session = () => services.get(UserSessionController);
    const cms = services.get(CmsClient);
    const catalog = () => services.get(CasinoCatalog);
    const audience = () => services.get(ContentAudience);
    for (const kind of recentGamesKinds) {
      // Each pass of the loop has its own kind, so the function registered under "live" still
      // passes "live" after the loop has ended.
      const create = () =>
        new RecentCasinoGamesController(kind, socket, session(), catalog(), audience());
      // The kind is also the registration's name, which tells the three controllers of one class
      // apart. A row finds its controller by the same name.
      services.registerLazy(RecentCasinoGamesController, create, kind);
    }
    services.registerLazy(
      SuggestedCasinoGamesController,
      () => new SuggestedCasinoGamesController(socket, session(), cms, catalog(), audience()),
    );
    services.registerLazy(
      TopCasinoGamesController,
      () => new TopCasinoGamesController(session(), cms, audience()),
    );
    services.registerLazy(CmsGameIconCache, () => new CmsGameIconCache(cms));
    services.registerLazy(CasinoWinsController, () => new CasinoWinsController(socket, cms));
  },
  rows: [
    ...recentGamesKinds.map((name) =>
      row({ type: RecentCasinoGamesController, name, when: "lazy" }),
    ),
    row({ type: SuggestedCasinoGamesController, when: "lazy" }),
    row({ type: TopCasinoGamesController, when: "lazy" }),
    row({ type: CmsGameIconCache, when: "lazy" }),
    row({ type: CasinoWinsController, when: "lazy" }),
  ],
};
