import type { Backend } from "@/core/backend/Backend";
import { BonusesController } from "@/features/rewards/BonusesController";
import { FakePlayer } from "./FakePlayer";

/** A player's bonuses, for tests without games and identity checks. */
export const createBonuses = (backend: Backend, player = new FakePlayer()) =>
  new BonusesController(backend, player, {
    fetchGame: async () => undefined,
    verifyIdentity: () => undefined,
  });
