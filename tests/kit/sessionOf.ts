import { UserSessionController } from "@/features/auth/UserSessionController";
import type { FakePlayer } from "./FakePlayer";

/** The mocked session, for screens that find it by the type `UserSessionController`. */
export const sessionOf = (player: FakePlayer): UserSessionController =>
  new Proxy(player, {
    getPrototypeOf: () => UserSessionController.prototype,
  }) as unknown as UserSessionController;
