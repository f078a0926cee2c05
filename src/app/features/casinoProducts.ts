/*
 * Registers the controllers of jackpots and of the separate casino products. Every lookup of
 * another service sits inside a function, so register itself asks for nothing and doesn't depend
 * on what was registered before it. The controllers registered with registerLazy have rows below,
 * and those registered with registerFactory have none. Most of them work from the casino catalogue
 * alone.
 */
import { AuxiliarySocket } from "@/core/backend/AuxiliarySocket";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { CasinoCatalog } from "@/features/casino/catalog/CasinoCatalog";
import { JackpotController } from "@/features/casino/jackpots/JackpotController";
import { JackpotGamesController } from "@/features/casino/jackpots/JackpotGamesController";
import { RunningJackpotsController } from "@/features/casino/jackpots/RunningJackpotsController";
import { ChapterGamesController } from "@/features/casino/products/ChapterGamesController";
import { PinnacleLoginController } from "@/features/casino/products/PinnacleLoginController";
import { TvGamesController } from "@/features/casino/products/TvGamesController";
import { VirtualSportsController } from "@/features/casino/products/VirtualSportsController";
import { VirtualSportsGamesController } from "@/features/casino/products/VirtualSportsGamesController";
import { row } from "../RootControllers";
import type { Feature } from "./Feature";

/** Jackpots, and casino products with their own pages, such as TV games and virtual sports. */
export const casinoProducts: Feature = {
  register(services) {
    // Called inside the creating functions, so the catalogue has to be registered by the time a
    // controller is created, not when register runs.
    const catalog = () => services.get(CasinoCatalog);
    const socket = () => services.get(CorvexSocket);
    // This controller works with two connections: the auxiliary socket named "jackpotFeed" and the
    // main socket. The name must match the one under which that auxiliary socket was registered,
    // or the lookup asks for a different service.
    services.registerLazy(
      JackpotController,
      () =>
        new JackpotController(
          services.get(AuxiliarySocket, "jackpotFeed"),
          socket(),
          services.get(UserSessionController),
        ),
    );
    services.registerLazy(RunningJackpotsController, () => new RunningJackpotsController());
    // Registered as a factory and without a row, so code that needs this controller has to get it
    // by another way than the rows of this feature.
    services.registerFactory(JackpotGamesController, () => new JackpotGamesController(catalog()));
    services.registerLazy(ChapterGamesController, () => new ChapterGamesController(catalog()));
    services.registerLazy(TvGamesController, () => new TvGamesController(catalog()));
    services.registerLazy(
      VirtualSportsGamesController,
      () => new VirtualSportsGamesController(catalog()),
    );
    // A factory without a row, unlike VirtualSportsGamesController above, which is lazy and has
    // one. The two differ in registration though both take just the catalogue.
    services.registerFactory(VirtualSportsController, () => new VirtualSportsController(catalog()));
    services.registerFactory(
      PinnacleLoginController,
      () => new PinnacleLoginController(socket(), services.get(UserSessionController)),
    );
  },
  rows: [
    row({ type: JackpotController, when: "lazy" }),
    row({ type: RunningJackpotsController, when: "lazy" }),
    row({ type: ChapterGamesController, when: "lazy" }),
    row({ type: TvGamesController, when: "lazy" }),
    row({ type: VirtualSportsGamesController, when: "lazy" }),
  ],
};
