import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import {
  at,
  flag,
  group,
  integer,
  type Kind,
  list,
  required,
  text,
  type ValueOf,
} from "@/core/config/kinds";
import { plainText } from "@/core/formats/plainText";

const readText = text();

/** Partners write them with the markup of a web page. */
const marked: Kind<string> = (found, path) => plainText(readText(found, path));

const words = { subject: at("Subject", marked), body: at("Body", marked) };

const subStep = { ...words, isPassed: at("IsPassed", flag()) };

const step = { id: at("Id", integer()), ...subStep, subSteps: at("SubSteps", list(subStep)) };

const journey = { ...words, steps: at("Steps", list(step)) };

/** One small task. */
export type BonusJourneySubStep = ValueOf<typeof subStep>;

export type BonusJourneyStep = ValueOf<typeof step>;

/** A path of steps that ends with a bonus. They're walked in any order, and shown in the site's own. */
export type BonusJourney = ValueOf<typeof journey>;

const readAnswer = group({ journeys: at("details.Data", required(list(journey))) });

/** Fails where one can't be read: it would look as if the player had no such journey. */
export const parseBonusJourneys = ({ data }: CustomCorvexAnswer): readonly BonusJourney[] =>
  readAnswer(data, "bonus journeys").journeys;

export type JourneyStepStatus = "inactive" | "inProgress" | "complete";

export function stepStatus({ isPassed, subSteps }: BonusJourneyStep): JourneyStepStatus {
  if (isPassed) return "complete";
  return subSteps.some((subStep) => subStep.isPassed) ? "inProgress" : "inactive";
}
