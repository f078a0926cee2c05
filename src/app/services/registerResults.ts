/*
 * Registers one results controller for finished games and one for live games, and a factory for
 * the results of an event. The type of games is also the name that tells the two registrations of
 * the same class apart.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { EventResultsController } from "@/features/results/EventResultsController";
import { ResultsController } from "@/features/results/ResultsController";
import { type RootRow, row } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

const types = ["finished", "live"] as const;

/** How games ended. */
export function registerResults(services: ServiceLocator) {
  const socket = services.get(CorvexSocket);
  for (const type of types) {
    services.registerLazy(ResultsController, () => new ResultsController(type, socket), type);
  }
  services.registerFactory(EventResultsController, () => new EventResultsController(socket));
}

/**
 * Built from the same `types` as the registrations, so names can't drift apart.
 */
export const resultsRows: readonly RootRow[] = types.map((name) =>
  row({ type: ResultsController, name, when: "lazy" }),
);
