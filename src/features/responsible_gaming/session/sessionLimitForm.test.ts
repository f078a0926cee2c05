/*
 * Checks how fillSessionLimitForm combines typed hours with the limits in force, which are in
 * minutes. The cases cover untouched fields, errors with the right to submit, and the order sent
 * when the form shows one period at a time. The site's settings are set up anew before each test.
 */
import { beforeEach, expect, test } from "vitest";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { parseSessionDurationLimits } from "./SessionDurationLimits";
import { fillSessionLimitForm, type SessionLimitFormState } from "./sessionLimitForm";

/**
 * The maximum is in hours, so the bound is 6000 minutes.
 */
const on = { enabled: true, max_value: 100 };

function setSite(isSingle = false) {
  const session = { values: { daily: on, weekly: on, monthly: on } };
  const values = { session, single_period_selection: { enabled: isSingle } };
  setSiteConfigJson({ options: { user_profile_settings: { limits: { values } } } });
}

beforeEach(() => setSite());

/**
 * In minutes; 0 means no limit.
 */
const limits = (DailyDuration = 0, WeeklyDuration = 0, MonthlyDuration = 0) =>
  parseSessionDurationLimits({ DailyDuration, WeeklyDuration, MonthlyDuration });

const fill = (typed: SessionLimitFormState["typed"], inForce = limits()) =>
  fillSessionLimitForm({ typed }, inForce);

// 90 minutes show as "1:30" and would be lost if that text were parsed again. So only the typed
// "10" is converted, to 600, and 90 goes out as it is.
test("what the player doesn't touch goes out as it came, be it no whole hour", () => {
  const inForce = limits(90, 20 * 60, 0);
  expect(fill({}, inForce)).toMatchObject({
    texts: { daily: "1:30", weekly: "20", monthly: "" },
    canSubmit: false,
  });
  expect(fill({ weekly: "10" }, inForce)).toMatchObject({
    canSubmit: true,
    submitted: { daily: 90, weekly: 600, monthly: 0 },
  });
});

// Typed texts are in hours, limits in force in minutes. A daily "20" is 1200 minutes and exceeds
// the monthly 600, so the error appears at the untouched month. The 6600 minutes exceed the
// maximum but are accepted, because they are not new.
test.each<[string, SessionLimitFormState["typed"], Parameters<typeof limits>, string[], boolean]>([
  ["a first limit", { daily: "5" }, [], [], true],
  ["the same again", { daily: "5" }, [300], [], false],
  ["less for a week than for a day", { weekly: "3" }, [300, 600, 900], ["weekly"], false],
  ["less for a month than for a day", { daily: "20" }, [300, 0, 600], ["monthly"], false],
  ["more than the site allows", { daily: "101" }, [], ["daily"], false],
  ["beside more, which others have set", { daily: "5" }, [0, 0, 6600], [], true],
  ["an emptied limit", { daily: "20", weekly: "" }, [300, 600, 900], ["weekly"], false],
  ["an end", { daily: "0" }, [300], [], true],
  ["an empty field without a limit", { daily: "2", weekly: "" }, [300], [], true],
])("%s", (_what, typed, inForce, wrong, canSubmit) => {
  const form = fill(typed, limits(...inForce));
  // An error key may be present with the value undefined, so only periods with a text count.
  const errors = Object.entries(form.errors).flatMap(([period, text]) => (text ? [period] : []));
  expect([errors, form.canSubmit]).toEqual([wrong, canSubmit]);
});

test.each([
  ["keeps the others", false, { daily: 120, weekly: 600, monthly: 0 }],
  ["ends the others", true, { weekly: 600 }],
])("where one period shows at a time, saving it %s", (_what, isSingle, submitted) => {
  setCurrentFlavor("torbelan_de");
  setSite(isSingle);
  // The daily "7" was typed before the selection moved to the week. It must not be sent: the daily
  // limit either stays at 120 or is left out.
  const state = { typed: { daily: "7", weekly: "10" }, period: "weekly" } as const;
  const form = fillSessionLimitForm(state, limits(120, 1200));
  expect(form).toMatchObject({ fields: ["weekly"], canSubmit: true });
  expect(form.submitted).toEqual(submitted);
});
