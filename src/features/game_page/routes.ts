/*
 * Maps the name of each page to a loader, whose dynamic import fetches the screen's code when it
 * is called.
 */
import type { Routes } from "@/core/navigation/PageProps";

export const gamePageRoutes: Routes = {
  DudBuilderPage: async () => (await import("./screens/DudBuilderPage")).DudBuilderPage,
  EventChatPage: async () => (await import("./screens/EventChatPage")).EventChatPage,
  GamePage: async () => (await import("./screens/GamePage")).GamePage,
};
