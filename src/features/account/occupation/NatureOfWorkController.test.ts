/*
 * Checks how the controller reads the player's occupation and salary from the backend and saves a
 * new choice. A fake backend supplies the answers and records the parameters sent, so both
 * directions are compared with the backend's own field names and numbers.
 */
import { expect, test } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { NatureOfWorkController } from "./NatureOfWorkController";
import { occupations } from "./occupations";
import { salaryLevels } from "./salaryLevels";

const law = occupations.find(({ value }) => value === "Legal Services");
/**
 * The second level, which runs from 20,000 to 40,000.
 */
const [, low] = salaryLevels();

test("what the player does is saved under the backend's name, and a refusal is told", () => {
  const backend = new FakeBackend();
  const player = new FakePlayer();
  const work = new NatureOfWorkController(backend, player);
  work.start();
  work.info.load();
  backend.answer("GET_CLIENT_INFO", { details: { Occupation: "", SalaryMin: 0, SalaryMax: 0 } });
  // An empty occupation and a salary of 0 to 0 mean that nothing has been chosen yet.
  expect([work.occupation, work.salaryLevel]).toEqual([undefined, undefined]);

  backend.takeSent();
  // The condition satisfies the types; if either entry were missing, nothing would be sent and the
  // next check would fail.
  if (law && low) work.save(law, low);
  expect(backend.takeSent().map(({ params }) => params)).toEqual([
    { salary_min: 20_000, salary_max: 40_000, occupation: "Legal Services" },
  ]);
  backend.refuse("UPDATE_CLIENT_INFO", "1", "Not now.");
  expect([work.isSaving, alertQueue.alerts.map(({ subtitle }) => subtitle)]).toEqual([
    false,
    ["Not now."],
  ]);

  if (law && low) work.save(law, low);
  backend.answer("UPDATE_CLIENT_INFO");
  const details = { Occupation: "Legal Services", SalaryMin: 20_000, SalaryMax: 40_000 };
  backend.answer("GET_CLIENT_INFO", { details });
  expect([work.occupation, work.salaryLevel?.label]).toEqual([law, "SALARY_LEVEL.LOW"]);
  work.dispose();
});

// A range of 20,000 to 30,000 keeps the label of the low level, though that level ends at 40,000.
// A range of 25,000 to 45,000 is labelled with its own numbers. Both keep the limits the backend
// sent.
test.each([
  ["SALARY_LEVEL.LOW", 20_000, 30_000],
  ["25000 \u2013 45000", 25_000, 45_000],
])(
  "what isn't in the lists is known all the same, and stays when the other changes: %s",
  (label, SalaryMin, SalaryMax) => {
    const backend = new FakeBackend();
    const work = new NatureOfWorkController(backend, new FakePlayer());
    work.info.load();
    backend.answer("GET_CLIENT_INFO", {
      details: { Occupation: "Astronaut", SalaryMin, SalaryMax },
    });
    expect(work.occupation?.value).toBe("Astronaut");
    expect(work.salaryLevel).toEqual({ label, minimum: SalaryMin, maximum: SalaryMax });
    work.dispose();
  },
);
