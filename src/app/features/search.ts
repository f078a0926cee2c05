/*
 * Provides the search itself and the popular matches suggested before it. Both use the same
 * socket, which must be registered before register runs.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { PopularMatchesController } from "@/features/search/PopularMatchesController";
import { searchRoutes } from "@/features/search/routes";
import { SearchController } from "@/features/search/SearchController";
import ar from "@/features/search/texts/ar.json";
import de from "@/features/search/texts/de.json";
import en from "@/features/search/texts/en.json";
import { row } from "../RootControllers";
import type { Feature } from "./Feature";

/** Search, and the suggestions that are shown before the player types. */
export const search: Feature = {
  register(services) {
    const socket = services.get(CorvexSocket);
    // A factory gives each search its own controller, so an old query cannot leak into a new
    // search. The popular matches below are the same for everyone and are therefore shared,
    // through a lazy row.
    services.registerFactory(SearchController, () => new SearchController(socket));
    services.registerLazy(PopularMatchesController, () => new PopularMatchesController(socket));
  },
  rows: [row({ type: PopularMatchesController, when: "lazy" })],
  routes: searchRoutes,
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
