/*
 * Registers the chat widget's controller, which is created from the player's session, and adds the
 * chat's routes and texts.
 */
import { UserSessionController } from "@/features/auth/UserSessionController";
import { ChatWidgetController } from "@/features/chat/ChatWidgetController";
import { chatRoutes } from "@/features/chat/routes";
import ar from "@/features/chat/texts/ar.json";
import de from "@/features/chat/texts/de.json";
import en from "@/features/chat/texts/en.json";
import { row } from "../RootControllers";
import type { Feature } from "./Feature";

/** The support chat, the betting assistant, and the chat among players. */
export const chat: Feature = {
  register(services) {
    // The session is looked up when the controller is created, so the order in which the features
    // register doesn't matter here.
    services.registerLazy(
      ChatWidgetController,
      () => new ChatWidgetController(services.get(UserSessionController)),
    );
  },
  rows: [row({ type: ChatWidgetController, when: "lazy" })],
  routes: chatRoutes,
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
