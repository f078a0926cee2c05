/*
 * Wires the avatar's controller into the app, which works on the device's preferences and needs
 * neither the socket nor the user session.
 */
import { Preferences } from "@/core/platform/Preferences";
import { AvatarController } from "@/features/account/user_page/AvatarController";
import ar from "@/features/account/user_page/texts/ar.json";
import de from "@/features/account/user_page/texts/de.json";
import en from "@/features/account/user_page/texts/en.json";
import { row } from "../../RootControllers";
import type { Feature } from "../Feature";

/** The page with links to everything about the player's account. */
export const userPage: Feature = {
  register(services) {
    // Preferences are looked up on creation, not while registering.
    services.registerLazy(AvatarController, () => new AvatarController(services.get(Preferences)));
  },
  rows: [row({ type: AvatarController, when: "lazy" })],
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
