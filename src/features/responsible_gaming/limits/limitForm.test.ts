/*
 * Follows a player's deposit limits from the backend's JSON into the form and back out as the
 * texts that are sent. The readers turn raw fields into `DepositLimits` and pending entries,
 * `fillFromLimits` merges those with what was typed, and `findLimitBounds` says how far an amount
 * may go. The brand and the site's settings are global state that both consult, so a test has to
 * set them before it fills a form. Each test starts from a site that offers all three periods.
 */
import { Decimal } from "decimal.js";
import { beforeEach, expect, test } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { readDepositLimitEntry } from "./DepositLimitEntry";
import { readDepositLimits } from "./DepositLimits";
import { findLimitBounds } from "./findLimitBounds";
import { fillFromLimits, type LimitFormState, untouchedForm } from "./LimitFormState";

/**
 * In seconds, the unit of `EffectDate`, so `now + 60` is a change that comes into force in one
 * minute.
 */
const now = Date.parse("2026-03-14T18:00:00Z") / 1000; // the fake time in all tests
/**
 * There is no weekly limit here on purpose: its field starts as "", which lets the tests tell an
 * empty field from a filled one.
 */
const limits = readDepositLimits({ max_day_deposit: 50, max_month_deposit: 400.5 });

/**
 * A field that is absent from `texts` counts as untouched, whereas one that holds "" was emptied
 * by the player. `rest` is spread last, so it can replace the period or the errors of the
 * untouched form.
 */
const typed = (texts: LimitFormState["typed"], rest: Partial<LimitFormState> = {}) =>
  ({ ...untouchedForm, typed: texts, ...rest }) as const;

const on = { enabled: true };
const everyPeriod = { daily: on, weekly: on, monthly: on };

/**
 * Only deposits get periods here, which is why the forms below are all of the kind "deposit".
 */
function setSite(periods: JsonObject = everyPeriod, isSingle = false) {
  const values = { single_period_selection: { enabled: isSingle }, deposit: { values: periods } };
  setSiteConfigJson({ options: { user_profile_settings: { limits: { values } } } });
}

/**
 * A brand whose form shows one period at a time. `isSingle`: the site also allows a limit for one period
 * only.
 */
function setOnePeriod({ isSingle }: { readonly isSingle: boolean }, periods?: JsonObject) {
  // With `isSingle` false, `limitPeriodsFor` still returns all three periods and the form merely
  // shows them in turn. With true, deposits are restricted and only the enabled periods count.
  setCurrentFlavor("torbelan_de");
  setSite(periods, isSingle);
}

beforeEach(() => setSite());

// Amounts come as numbers or as texts. A rest of 0 has to stay "0", since it means that nothing is
// left, while null means that the rest is unknown and gives undefined.
test.each([
  ["deposits", { max_day_deposit: 5, max_remaining_daily_deposit: "2.5" }, "5", "2.5"],
  ["bets on sport", { SportMaxDailyDud: 5, SportMaxRemainingDailyDud: 2 }, "5", "2"],
  ["bets in the casino", { CasinoMaxDailyDud: 5, CasinoMaxRemainingDailyDud: 0 }, "5", "0"],
  ["losses", { DailyLoss: 5, RemainingDailyLoss: null }, "5", undefined],
])("the limits of %s are read by their own names", (_kind, details, daily, remaining) => {
  const found = readDepositLimits(details);
  expect([found.daily?.toFixed(), found.remainingDaily?.toFixed()]).toEqual([daily, remaining]);
});

// The codes are those of `depositLimitPeriods`, so "3" is weekly even as a text and 1 is no
// period. The last date is too late for a `Date`: 8.65e12 seconds are 8.65e15 milliseconds, and
// the most it can hold is 8.64e15.
test.each([
  [
    { PeriodType: "3", Limit: "10.5", EffectDate: 1e9 },
    { period: "weekly", effectDate: 1e9 },
  ],
  [{ PeriodType: 1, Limit: 10, EffectDate: 1e9 }, undefined],
  [{ PeriodType: 2, Limit: "ten", EffectDate: 1e9 }, undefined],
  [{ PeriodType: 2, Limit: 10, EffectDate: 0.5 }, undefined],
  [{ PeriodType: 2, Limit: 10, EffectDate: 8.65e12 }, undefined],
])("a changed limit %j is read, or left out", (found, entry) => {
  const read = readDepositLimitEntry(found);
  if (entry) expect(read).toMatchObject(entry);
  else expect(read).toBeUndefined();
});

// The columns are the name, the state, whether it can be sent, and the daily, weekly and monthly
// texts that would go out. An error blocks the form only where its field counts: the one on the
// emptied weekly field doesn't, as no weekly limit is in force and nothing would change there.
// "ten" goes out as "", so a text that is no number never reaches the order.
test.each<[string, LimitFormState, boolean, readonly string[]]>([
  ["untouched", untouchedForm, false, ["50", "", "400.5"]],
  ["typed anew as it was", typed({ daily: "50" }), false, ["50", "", "400.5"]],
  ["changed", typed({ daily: "20" }), true, ["20", "", "400.5"]],
  ["wrong", typed({ daily: "1" }, { errors: { daily: true } }), false, ["1", "", "400.5"]],
  ["no amount", typed({ daily: "ten" }), false, ["", "", "400.5"]],
  [
    "touched and emptied again where there's no limit",
    typed({ daily: "20", weekly: "" }, { errors: { weekly: true } }),
    true,
    ["20", "", "400.5"],
  ],
])("a form that is %s", (_name, state, canSubmit, sent) => {
  const { submitted, ...form } = fillFromLimits(state, { kind: "deposit", limits });
  expect(form.canSubmit).toBe(canSubmit);
  expect([submitted.daily, submitted.weekly, submitted.monthly]).toEqual(sent);
});

test("updates from the backend fill what the player hasn't touched", () => {
  // Both limits differ from what is typed or was in force before, so the result shows where each
  // text came from: "2" from the player, "300" from the news.
  const news = readDepositLimits({ max_day_deposit: 30, max_month_deposit: 300 });
  const { texts } = fillFromLimits(typed({ daily: "2" }), { kind: "deposit", limits: news });
  expect([texts.daily, texts.monthly]).toEqual(["2", "300"]);
});

test("where one period shows at a time, the others go out as they are in force", () => {
  setOnePeriod({ isSingle: false });
  // The daily "20" was typed before the player switched to weekly. It must not go out unseen, so
  // the order carries the daily 50 that is in force.
  const state = typed({ daily: "20", weekly: "70" }, { period: "weekly" });
  const { submitted } = fillFromLimits(state, { kind: "deposit", limits });
  expect(submitted).toEqual({ single: "", daily: "50", weekly: "70", monthly: "400.5" });
});

test.each([
  ["what was typed for another one", { weekly: "70" }, false],
  ["an emptied field", { daily: "" }, false],
  ["a limit that no field would take", { daily: "999" }, true],
])("where one period shows at a time, %s can be sent: %s", (_name, texts, canSubmit) => {
  setOnePeriod({ isSingle: false });
  // The daily field is marked as wrong in each row, yet "999" can be sent: in this mode the mark
  // doesn't block the form. The other two rows fail because the selected daily field holds no new
  // amount.
  const state = typed(texts, { period: "daily", errors: { daily: true } });
  expect(fillFromLimits(state, { kind: "deposit", limits }).canSubmit).toBe(canSubmit);
});

// The nearest neighbour that is set counts: a daily limit may reach the weekly 100, and the
// monthly 400 only where there is no weekly one. "single" has no neighbours, since it isn't tied
// to a period.
test.each([
  ["daily", { weekly: 100, monthly: 400 }, [undefined, 100]],
  ["daily", { monthly: 400 }, [undefined, 400]],
  ["weekly", { daily: 50, monthly: 400 }, [50, 400]],
  ["monthly", { daily: 50 }, [50, undefined]],
  ["single", { daily: 50 }, [undefined, undefined]],
] as const)("a %s limit keeps between its neighbours %j", (field, others, bounds) => {
  const amounts = Object.fromEntries(
    Object.entries(others).map(([name, amount]) => [name, new Decimal(amount)]),
  );
  // No limits are in force here, because those affect only `siteLimit`, which this test leaves
  // aside.
  const { lowest, highest } = findLimitBounds(field, "deposit", amounts, {});
  expect([lowest?.toNumber(), highest?.toNumber()]).toEqual(bounds);
});

test("whoever has a higher limit than the site allows can lower it", () => {
  setSite({ daily: { ...on, max_value: 40 } });
  // Only the limit in force varies between the calls, and no other field is filled.
  const mostOf = (inForce: typeof limits) =>
    findLimitBounds("daily", "deposit", {}, inForce).siteLimit?.toNumber();
  // `Decimal.max(40, 0)` gives 40 to a player without a limit, and `Decimal.max(40, 50)` lets the
  // other one keep 50 or go lower.
  expect([mostOf({}), mostOf(limits)]).toEqual([40, 50]);
  // 0 means that the site has no maximum.
  setSite({ daily: { ...on, max_value: 0 } });
  // A `Decimal` is truthy even when it is zero, so this holds only as long as the settings give no
  // `maxValue` at all for 0.
  expect(mostOf({})).toBeUndefined();
});

// Unlike in the form with all periods, the untouched form can be sent: choosing one period is
// itself a change, since it removes the limits of the others.
test.each<[string, LimitFormState, string, boolean]>([
  ["untouched, it shows the longest period", untouchedForm, "monthly", true],
  ["a comma is a point", typed({ monthly: "12,5" }), "monthly", true],
  ["a negative amount", typed({ monthly: "-1" }), "monthly", false],
  ["no number", typed({ monthly: "ten" }), "monthly", false],
  ["nothing", typed({ monthly: "" }), "monthly", false],
  ["a period that the site doesn't offer", typed({}, { period: "daily" }), "daily", false],
])("with a single period: %s", (_name, state, period, canSubmit) => {
  // Daily is left out, so `limitPeriodsFor` returns weekly and monthly. A state that still selects
  // daily keeps that selection but can't be sent.
  setOnePeriod({ isSingle: true }, { weekly: on, monthly: on });
  const form = fillFromLimits(state, { kind: "deposit", limits });
  expect([form.selectedPeriod, form.canSubmit]).toEqual([period, canSubmit]);
});

test.each([
  ["waits", now + 60, "weekly", "80", false],
  ["counts already", now - 60, "monthly", "400.5", true],
])(
  "with a single period, a changed limit that %s",
  (_name, EffectDate, period, text, canSubmit) => {
    setOnePeriod({ isSingle: true });
    // The entry is a weekly limit of 80. While it waits, the form shows it in place of the limits
    // in force and can't be sent; once its date has passed, the form goes by `limits` again and
    // selects monthly.
    const pendingEntry = readDepositLimitEntry({ PeriodType: 3, Limit: 80, EffectDate });
    const form = fillFromLimits(untouchedForm, { kind: "deposit", limits, pendingEntry });
    const { selectedPeriod } = form;
    expect([selectedPeriod, form.texts[selectedPeriod], form.canSubmit]).toEqual([
      period,
      text,
      canSubmit,
    ]);
  },
);
