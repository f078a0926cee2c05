/*
 * Maps the chat's page names to loaders that import each screen on demand.
 */
import type { Routes } from "@/core/navigation/PageProps";

export const chatRoutes: Routes = {
  MessengerPage: async () => (await import("./screens/MessengerPage")).MessengerPage,
  SocialMessengerPage: async () =>
    (await import("./screens/SocialMessengerPage")).SocialMessengerPage,
};
