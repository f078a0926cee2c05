/*
 * Plays the exclusion screens through with real controllers on top of a fake backend. Each test
 * gets a new session and exclusion controller, opens a page, taps its texts, and then reads the
 * alerts and the orders sent. Texts are found by their translation keys. The phone number and the
 * SMS prompt are shared by the tests and set anew around each of them.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import type { ComponentType } from "react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { readPartnerConfig, setPartnerConfig } from "@/core/backend/PartnerConfig";
import { limitValues } from "@/core/brand/limitValues";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { watchPages } from "~tests/watchPages";
import { ExclusionProofService } from "../exclusion/ExclusionProofService";
import { SelfExclusionController } from "../exclusion/SelfExclusionController";
import { ReminderPeriod } from "../session/components/ReminderPeriod";
import { AccountClosureReasonsPage } from "./AccountClosureReasonsPage";
import { BettingBlockPage } from "./BettingBlockPage";
import { SelfExclusionPage } from "./SelfExclusionPage";
import { TimeOutPage } from "./TimeOutPage";

/**
 * Breaks come in two shapes: `values` holds plain lengths, while `values2` gives each one an
 * exclusion type. `custom` lets players type a number of days.
 */
const account = {
  time_out: {
    values: { days: [1] },
    values2: { days: [{ value: 2, exc_type: 7 }], infinite: { exc_type: 9 } },
  },
  betting_block: { values: { hours: [2] } },
  self_exclusion: { values: { hours: [36], months: [6], custom: true } },
};

/**
 * Resolves to the code, or to undefined when the player gave none.
 */
const askForVerificationCode = vi.fn<() => Promise<string | undefined>>();
let backend: FakeBackend;
let session: UserSessionController;
let exclusions: SelfExclusionController;
/**
 * The mocked profile reads this at each access, so a test can change it while a page is open.
 */
let phone: string;

beforeEach(() => {
  setSiteConfigJson({ options: { user_profile_settings: account } });
  setCurrentUserId("7");
  backend = new FakeBackend();
  const { preferences, secureStore } = new FakePhone();
  session = new UserSessionController(backend, preferences, secureStore);
  phone = "49151";
  // Taken before the getter is replaced: reading `session.profile` inside the mock would call the
  // mock again without end.
  const { profile } = session;
  vi.spyOn(session, "isProfileLoaded", "get").mockReturnValue(true);
  vi.spyOn(session, "profile", "get").mockImplementation(() => ({
    ...profile,
    personal: { ...profile.personal, phone },
  }));
  exclusions = new SelfExclusionController(backend, session);
});

afterEach(() => {
  // The exclusions use the session, so they're disposed first.
  exclusions.dispose();
  session.dispose();
  vi.restoreAllMocks();
  // Drops answers still queued and the count of calls, which one test checks.
  askForVerificationCode.mockReset();
});

function open(Page: ComponentType) {
  // Confirmations run their action at once, so the tests meet only the alerts and the SMS prompt.
  const proofs = new ExclusionProofService(exclusions, session, {
    sms: { askForVerificationCode },
    confirmations: { runWithActionConfirmation: (action) => action() },
  });
  renderWith([session, exclusions, proofs], <Page />);
}

const tap = (text: string) => fireEvent.click(screen.getByText(text));
const type = (label: string, text: string) =>
  fireEvent.change(screen.getByLabelText(label), { target: { value: text } });
/** Presses the first button of the question that is asked, if any is. */
const confirm = () => act(async () => alertQueue.alerts[0]?.actions[0]?.onPressed?.());
/**
 * Reading also removes the orders, so a later call sees only what was sent since.
 */
const takeOrders = () => backend.takeSent().map(({ params }) => params);

const page = "USER.USER_PAGE";
const otherDays = `${page}.SELF_EXCLUSION.FORM.OTHER.LABEL`;
const excludeMe = `${page}.SELF_EXCLUSION.BUTTON`;
const password = (name: string) => `${page}.${name}.PASSWORD.TITLE`;

test("typed days take the place of an option, and the other way round; no day too many", async () => {
  open(SelfExclusionPage);
  tap("6 USER.TIME_OUT.MONTHS.TITLE");
  // Neither number is accepted, and the tap mustn't fall back on the 6 months chosen before.
  for (const days of ["366", "0"]) {
    type(otherDays, days);
    screen.getByText(`${page}.SELF_EXCLUSION.FORM.OTHER.ERROR`);
    tap(excludeMe);
  }
  expect(alertQueue.alerts).toEqual([]);
  type(otherDays, "365");
  tap(excludeMe);
  await confirm();
  // 365 days × 24 × 60 are 525,600 minutes, so the typed days were sent and not the 6 months.
  expect(takeOrders()).toEqual([{ exc_type: 2, minutes: 525_600 }]);
});

test("the end that players read is that of a break which begins now", () => {
  open(TimeOutPage);
  tap("1 USER.TIME_OUT.DAY.TITLE");
  const readEnd = () => screen.getByText(/^\d\d\.03\.2026, \d\d:\d\d$/).textContent;
  const first = readEnd();
  // The break hasn't been asked for yet, so a minute later the same option must end at another
  // time.
  act(() => vi.advanceTimersByTime(60_000));
  expect(readEnd()).not.toBe(first);
});

test("an exclusion waits for its password, a block doesn't", async () => {
  setPartnerConfig(readPartnerConfig({ require_password_for_self_exclusion: true }));
  open(SelfExclusionPage);
  tap("6 USER.TIME_OUT.MONTHS.TITLE");
  tap(excludeMe);
  // The password is still empty, so the tap asks nothing.
  expect(alertQueue.alerts).toEqual([]);
  type(password("SELF_EXCLUSION"), "secret");
  tap(excludeMe);
  expect(alertQueue.alerts).toHaveLength(1);
  // `confirm` presses the first alert in the queue, so the question left open here has to go.
  alertQueue.reset();

  open(BettingBlockPage);
  tap("2 USER.TIME_OUT.HOURS.TITLE");
  tap(`${page}.BETTING_BLOCK.OK_BUTTON`);
  await confirm();
  // 2 hours are 120 minutes. The password is sent though it's empty, because a block doesn't wait
  // for it.
  expect(takeOrders()).toEqual([{ exc_type: 6, minutes: 120, password: "" }]);
  backend.answer("USER_SET_LIMITS");
  // The answer leads to no further order, and the player stays logged in.
  expect([takeOrders(), session.isLoggedIn]).toEqual([[], true]);
});

test("where a code proves it, the code alone does, and for whole days", async () => {
  const sms_restrictions = [4];
  // Both a code and a password are demanded here, yet the page goes on without a password.
  setPartnerConfig(
    readPartnerConfig({ sms_restrictions, require_password_for_self_exclusion: true }),
  );
  open(SelfExclusionPage);
  // 36 hours are a day and a half, so they aren't offered.
  expect(screen.queryByText("36 USER.TIME_OUT.HOURS.TITLE")).toBeNull();
  tap("6 USER.TIME_OUT.MONTHS.TITLE");
  // The first tap gets no code and must send nothing; the second gets one.
  askForVerificationCode.mockResolvedValueOnce(undefined).mockResolvedValueOnce("123456");
  await act(async () => tap(excludeMe));
  expect(takeOrders()).toEqual([]);
  await act(async () => tap(excludeMe));
  // The 6 months also go out as 180 days, which is 30 for each month.
  expect(takeOrders()).toEqual([
    { exc_type: 6, days: 180, months: 6, years: 0, confirmation_code: "123456" },
  ]);
  act(() => backend.refuse("SELF_EXCLUSION_ACTIVATION_WITH_SMS", "2474"));

  // Without a phone number the alert comes before the prompt, so the prompt's count stays at two.
  phone = "";
  alertQueue.reset();
  await act(async () => tap(excludeMe));
  expect(alertQueue.alerts[0]?.title).toBe("USER.SMS_CONFIRMATION.PHONE_ALERT.TITLE");
  expect(askForVerificationCode).toHaveBeenCalledTimes(2);
});

test("where breaks differ in more than their length, each is asked for and told as what it is", async () => {
  vi.spyOn(limitValues, "timeOutExclusionTypeOptions", "get").mockReturnValue(true);
  open(TimeOutPage);
  // Gives the title of the question, followed by the orders sent once it's confirmed.
  const order = async (period: string) => {
    tap(period);
    tap(`${page}.TIME_OUT.OK_BUTTON`);
    const question = alertQueue.alerts[0]?.title;
    await confirm();
    return [question, ...takeOrders()];
  };
  // 2 days are 2,880 minutes, and type 7 is the one set for this option in `values2`.
  expect(await order("2 USER.TIME_OUT.DAYS.TITLE")).toEqual([
    `${page}.TIME_OUT.MODAL.TITLE`,
    { exc_type: 7, minutes: 2880 },
  ]);
  // Clearing before and after the refusal makes the next question the first alert in the queue.
  alertQueue.reset();
  act(() => backend.refuse("USER_SET_LIMITS_AND_LOGOUT", "2007"));
  alertQueue.reset();
  // The endless break has no length in the settings; it's sent as 52,560,000 minutes, or 100 years
  // of 365 days.
  expect(await order("USER.TIME_OUT.INFINITE.TITLE")).toEqual([
    "USER.SELF_EXCLUSION.CONFIRMATION.TITLE",
    { exc_type: 9, minutes: 52_560_000 },
  ]);
  act(() => backend.answer("USER_SET_LIMITS_AND_LOGOUT"));
  expect(toastQueue.toasts[0]?.title).toBe("USER.SELF_EXCLUSION.SUCCESS.TITLE");
});

test("who leaves for want of a break is led there; all others leave with their reason", async () => {
  const pages = watchPages();
  open(AccountClosureReasonsPage);
  tap("USER.ACCOUNT_CLOSURE.REASONS.WANT_BREAK");
  tap("USER.SELF_EXCLUSION.TIME_OUT_BUTTON");
  // Wanting a break opens its page and sends no order.
  expect([pages.opened.map(({ name }) => name), takeOrders()]).toEqual([["TimeOutPage"], []]);
  tap("USER.ACCOUNT_CLOSURE.REASONS.MONEY_LOSS");
  tap("USER.SELF_EXCLUSION.EXCLUDE_ACCOUNT_BUTTON");
  await confirm();
  // Leaving for good is sent as 100 years, with the chosen reason.
  expect(takeOrders()).toEqual([
    { exc_type: 5, years: 100, reason_text: "USER.ACCOUNT_CLOSURE.REASONS.MONEY_LOSS" },
  ]);
});

test("a reminder can be ended where the site offers that", async () => {
  const onConfirmed = vi.fn();
  // The amount 0 is the option that ends the reminder; 15 is the one in force.
  const periods = [0, 15].map((amount) => ({ unit: "minutes", amount }) as const);
  const reminder = { name: "REALITY_CHECK", minutes: 15, isSaving: false } as const;
  open(() => <ReminderPeriod {...reminder} {...{ periods, onConfirmed }} />);
  tap(`${page}.REALITY_CHECK.PICKER.NO_LIMIT`);
  tap(`${page}.REALITY_CHECK.OK_BUTTON`);
  await confirm();
  // Comparing the whole list of calls also proves that there was just one.
  expect(onConfirmed.mock.calls).toEqual([[0]]);
});
