import { AuxiliarySocket } from "@/core/backend/AuxiliarySocket";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { CmsClient } from "@/core/content/CmsClient";
import { CasinoCatalog } from "@/features/casino/catalog/CasinoCatalog";
import { CasinoGamePages } from "@/features/casino/catalog/CasinoGamePages";
import { TileSelection } from "@/features/casino/catalog/TileSelection";
import { CasinoGameFinder } from "@/features/casino/game/CasinoGameFinder";
import { CountdownController } from "@/features/casino/game/CountdownController";
import { JackpotController } from "@/features/casino/jackpots/JackpotController";
import { type RootRow, row } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

/** Games, lobbies, jackpots and tournaments. */
export function registerCasino(services: ServiceLocator) {
  const catalog = new CasinoCatalog(services.get(CmsClient));
  services.registerInstance(CasinoCatalog, catalog);
  for (const lobby of ["slots", "live"] as const) {
    services.registerFactory(CasinoGamePages, () => catalog.pages(lobby), lobby);
  }
  services.registerLazy(
    JackpotController,
    () => new JackpotController(services.get(AuxiliarySocket, "jackpotFeed")),
  );
  services.registerFactory(CasinoGameFinder, () => new CasinoGameFinder(catalog));
  services.registerFactory(
    CountdownController,
    () => new CountdownController(services.get(CorvexSocket)),
  );
  services.registerLazy(TileSelection, () => new TileSelection());
}

export const casinoRows: readonly RootRow[] = [
  row({ type: JackpotController, when: "lazy" }),
  row({ type: TileSelection, when: "lazy" }),
];
