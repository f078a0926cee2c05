import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { lenientList } from "@/core/parsing/readLenient";
import {
  at,
  boolean,
  type Infer,
  integer,
  list,
  object,
  required,
  strippedText,
} from "@/core/parsing/schemas";

const message = { subject: at("Subject", strippedText()), body: at("Body", strippedText()) };

const subStep = { ...message, isPassed: at("IsPassed", boolean()) };

const step = { id: at("Id", integer()), ...subStep, subSteps: at("SubSteps", list(subStep)) };

const journey = { ...message, steps: at("Steps", list(step)) };

/** One of the small tasks that make up a step. */
export type BonusJourneySubStep = Infer<typeof subStep>;

export type BonusJourneyStep = Infer<typeof step>;

/** A series of steps that ends with a bonus. Players can complete the steps in any order. */
export type BonusJourney = Infer<typeof journey>;

const readAnswer = object({ journeys: at("details.Data", required(lenientList(list(journey)))) });

export const parseBonusJourneys = ({ data }: CustomCorvexAnswer): readonly BonusJourney[] =>
  readAnswer(data, "bonus journeys").journeys;

export type JourneyStepStatus = "inactive" | "inProgress" | "complete";

export function stepStatus({ isPassed, subSteps }: BonusJourneyStep): JourneyStepStatus {
  if (isPassed) return "complete";
  return subSteps.some((subStep) => subStep.isPassed) ? "inProgress" : "inactive";
}
