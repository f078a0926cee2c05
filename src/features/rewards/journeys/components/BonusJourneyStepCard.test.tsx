/*
 * Checks how a step's status follows from its tasks, and how the card shows a step that has only a
 * body.
 */
import { fireEvent, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { renderWith } from "~tests/renderWith";
import { type BonusJourneyStep, stepStatus } from "../BonusJourney";
import { BonusJourneyStepCard } from "./BonusJourneyStepCard";

/**
 * The description differs from the name by its "!", so a test can tell which of the two was shown.
 */
const task = (subject: string, isPassed: boolean) => ({ subject, body: `${subject}!`, isPassed });

const step: BonusJourneyStep = {
  id: 1,
  subject: "",
  body: "Settle in",
  isPassed: false,
  subSteps: [task("Confirm", true), task("Choose", false)],
};

test("a step is under way once one of its tasks is done", () => {
  // The same open task serves two cases: a passed step is complete in spite of it, and an unpassed
  // one is inactive.
  const open = [task("Choose", false)];
  const found = [
    { ...step, isPassed: true, subSteps: open },
    step,
    { ...step, subSteps: open },
  ].map(stepStatus);
  expect(found).toEqual(["complete", "inProgress", "inactive"]);
});

test("a step without a name shows its text in place of it, and explains what is done", () => {
  renderWith([], <BonusJourneyStepCard step={step} isLast />);
  // Exactly one match: the body moves up into the heading and isn't repeated below it.
  expect(screen.getAllByText("Settle in")).toHaveLength(1);
  // Only "Confirm" is done, so only it has a button for its description; "Choose" has none.
  const [mark, ...others] = screen.getAllByRole("button");
  expect(others).toEqual([]);
  fireEvent.click(mark!);
  expect(alertQueue.alerts.map(({ title }) => title)).toEqual(["Confirm!"]);
});
