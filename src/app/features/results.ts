/*
 * Provides the lists of finished and live results and the results of a single event. One class
 * serves both lists and is registered once per type, with the type as the name.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { EventResultsController } from "@/features/results/EventResultsController";
import { ResultsController } from "@/features/results/ResultsController";
import { resultsRoutes } from "@/features/results/routes";
import ar from "@/features/results/texts/ar.json";
import de from "@/features/results/texts/de.json";
import en from "@/features/results/texts/en.json";
import { row } from "../RootControllers";
import type { Feature } from "./Feature";

/**
 * Both the registrations and the rows are made from this list, which keeps their names in step. A
 * row for a type without a registration would find nothing to build.
 */
const types = ["finished", "live"] as const;

export const results: Feature = {
  register(services) {
    const socket = services.get(CorvexSocket);
    for (const type of types) {
      services.registerLazy(ResultsController, () => new ResultsController(type, socket), type);
    }
    services.registerFactory(EventResultsController, () => new EventResultsController(socket));
  },
  rows: types.map((name) => row({ type: ResultsController, name, when: "lazy" })),
  routes: resultsRoutes,
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
