import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import {
  at,
  flag,
  group,
  integer,
  list,
  required,
  type ValueOf,
  words,
} from "@/core/parsing/kinds";
import { listOfReadable } from "@/core/parsing/readEach";

const message = { subject: at("Subject", words()), body: at("Body", words()) };

const subStep = { ...message, isPassed: at("IsPassed", flag()) };

const step = { id: at("Id", integer()), ...subStep, subSteps: at("SubSteps", list(subStep)) };

const journey = { ...message, steps: at("Steps", list(step)) };

/** One small task. */
export type BonusJourneySubStep = ValueOf<typeof subStep>;

export type BonusJourneyStep = ValueOf<typeof step>;

/** A path of steps that ends with a bonus. They're walked in any order, and shown in the site's own. */
export type BonusJourney = ValueOf<typeof journey>;

const readAnswer = group({ journeys: at("details.Data", required(listOfReadable(list(journey)))) });

export const parseBonusJourneys = ({ data }: CustomCorvexAnswer): readonly BonusJourney[] =>
  readAnswer(data, "bonus journeys").journeys;

export type JourneyStepStatus = "inactive" | "inProgress" | "complete";

export function stepStatus({ isPassed, subSteps }: BonusJourneyStep): JourneyStepStatus {
  if (isPassed) return "complete";
  return subSteps.some((subStep) => subStep.isPassed) ? "inProgress" : "inactive";
}
