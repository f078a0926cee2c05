import { chatRoutes } from "@/features/chat/routes";
import ar from "@/features/chat/texts/ar.json";
import de from "@/features/chat/texts/de.json";
import en from "@/features/chat/texts/en.json";
import type { Feature } from "./Feature";

/** Whom players can ask and talk with. */
export const chat: Feature = {
  routes: chatRoutes,
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
