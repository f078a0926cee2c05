/*
 * Registers the bonuses controller and lists its row. Socket and user session are looked up inside
 * the builder, so neither has to be available yet when this registration runs.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { BonusesController } from "@/features/rewards/BonusesController";
import { type RootRow, row } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

/** Bonuses and what else a player earns. */
export function registerRewards(services: ServiceLocator) {
  services.registerLazy(
    BonusesController,
    () => new BonusesController(services.get(CorvexSocket), services.get(UserSessionController)),
  );
}

export const rewardsRows: readonly RootRow[] = [row({ type: BonusesController, when: "lazy" })];
