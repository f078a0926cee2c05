/*
 * Registers the search controller as a factory, and the two controllers of popular games as lazy
 * services with rows. All three work on the one socket fetched here.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { PopularCompetitionsController } from "@/features/search/PopularCompetitionsController";
import { PopularMatchesController } from "@/features/search/PopularMatchesController";
import { SearchController } from "@/features/search/SearchController";
import { type RootRow, row } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

/** Games found while typing, and what is suggested before. */
export function registerSearch(services: ServiceLocator) {
  const socket = services.get(CorvexSocket);
  services.registerFactory(SearchController, () => new SearchController(socket));
  // Both classes take just the socket, so one loop serves them. `type` is a new constant in each
  // pass, which lets each builder keep its own class.
  for (const type of [PopularCompetitionsController, PopularMatchesController]) {
    services.registerLazy(type, () => new type(socket));
  }
}

export const searchRows: readonly RootRow[] = [
  row({ type: PopularCompetitionsController, when: "lazy" }),
  row({ type: PopularMatchesController, when: "lazy" }),
];
