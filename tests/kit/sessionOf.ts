import { UserSessionController } from "@/features/auth/UserSessionController";
import type { FakePlayer } from "./FakePlayer";

/** The same player, for screens that look for their session by its type. */
export const sessionOf = (player: FakePlayer): UserSessionController =>
  new Proxy(player, {
    getPrototypeOf: () => UserSessionController.prototype,
  }) as unknown as UserSessionController;
