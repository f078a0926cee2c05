/*
 * Wires the controller for referred friends into the app: the locator learns how to build it from
 * the socket and the user session, and the row lists the same type.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { ReferFriendController } from "@/features/account/friends/ReferFriendController";
import ar from "@/features/account/friends/texts/ar.json";
import de from "@/features/account/friends/texts/de.json";
import en from "@/features/account/friends/texts/en.json";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { row } from "../../RootControllers";
import type { Feature } from "../Feature";

/** Friends who join through the player's link. */
export const friends: Feature = {
  register(services) {
    // Both lookups are inside the creation function, so registering needs neither service yet.
    services.registerLazy(
      ReferFriendController,
      () =>
        new ReferFriendController(services.get(CorvexSocket), services.get(UserSessionController)),
    );
  },
  rows: [row({ type: ReferFriendController, when: "lazy" })],
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
