import type { Backend } from "@/core/backend/Backend";
import { BonusesController } from "@/features/rewards/BonusesController";
import { FakePlayer } from "./FakePlayer";

/** A player's bonuses, where neither games nor identity checks are of interest. */
export const createBonuses = (backend: Backend, player = new FakePlayer()) =>
  new BonusesController(backend, player, {
    fetchGame: async () => undefined,
    verifyIdentity: () => undefined,
  });
