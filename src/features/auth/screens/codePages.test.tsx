/*
 * Tests the two pages that take a code, and the controllers behind them, against a fake backend
 * and a clock that the tests move. Each test gets new controllers, renders a page with them and
 * compares the requests sent with what the player did. Answers come only when a test gives them,
 * which makes late and refused ones easy to stage. The last test has no page: it catches the
 * navigation action and settles the page's ticket by hand.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { defaultPartnerConfig, setPartnerConfig } from "@/core/backend/PartnerConfig";
import { setTexts } from "@/core/localization/translate";
import { navigator, type RouteParams, settlePage } from "@/core/navigation/openPage";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { watchPages } from "~tests/watchPages";
import { SmsController } from "../codes/SmsController";
import { TwoFactorController } from "../codes/TwoFactorController";
import { UserSessionController } from "../UserSessionController";
import { SmsConfirmPage } from "./SmsConfirmPage";
import { TwoFactorCodePage } from "./TwoFactorCodePage";

let backend: FakeBackend;
let session: UserSessionController;
let sms: SmsController;
let twoFactor: TwoFactorController;

const close = vi.fn();
/**
 * Moves the clock inside `act`, so React has rendered the effects of timers before the next check.
 */
const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
/**
 * Takes the requests off the backend, so each call names only those sent since the one before.
 */
const sent = () => backend.takeSent().map(({ command }) => command);
const type = (value: string) =>
  fireEvent.change(screen.getByRole("textbox"), { target: { value } });
const button = (name: string) => screen.getByRole("button", { name });

const twoFactorTexts = "USER.USER_PAGE.TWO_FACTOR_AUTHENTICATION";

beforeEach(async () => {
  // The 30 seconds are what the countdown checks below count on: 29 s leave "in 1 s".
  setPartnerConfig({ ...defaultPartnerConfig, smsCodeActivePeriod: 30 });
  backend = new FakeBackend();
  const { preferences, secureStore } = new FakePhone();
  session = new UserSessionController(backend, preferences, secureStore);
  sms = new SmsController(backend);
  twoFactor = new TwoFactorController(backend, "this phone", session);
  session.start();
  // Lets the asynchronous work that `start` sets off finish before a test begins.
  await pass(0);
});

afterEach(() => {
  for (const controller of [session, sms, twoFactor]) controller.dispose();
  vi.restoreAllMocks();
  // `close` is shared by all tests here, so its recorded calls have to be emptied between them.
  vi.clearAllMocks();
});

function openTwoFactorPage() {
  // The page has to find the secret inside this address; the first test expects it in groups of
  // four characters.
  const place = { qrCodeOrigin: "otpauth://totp/Rivolo:ann?secret=GEZDGNBV&issuer=Rivolo" };
  const page = <TwoFactorCodePage name="TwoFactorCodePage" arguments={place} close={close} />;
  return renderWith([session, twoFactor], page);
}

test("the second step sends the code with what the player says about the phone", async () => {
  openTwoFactorPage();
  screen.getByText("GEZD GNBV");
  // Blanks don't count: five digits remain, one too few.
  type("12 34 5");
  expect(button(`${twoFactorTexts}.ACTION_CONFIRM`)).toHaveProperty("disabled", true);
  // The seventh digit is cut off, so "123456" is what the request below contains.
  type("1234567");
  fireEvent.click(screen.getByRole("tab", { name: `${twoFactorTexts}.TIME_PERIOD_7` }));
  fireEvent.click(screen.getByRole("checkbox"));
  fireEvent.click(button(`${twoFactorTexts}.ACTION_CONFIRM`));
  expect(backend.takeSent()[0]?.params).toEqual({
    code: "123456",
    device_fingerprint: "this phone",
    trust_period: 7,
    is_device_trusted: true,
  });
  // A refusal empties the code, which has to be typed anew, but keeps the chosen period of 7.
  act(() => backend.refuse("APPLY_TWO_FACTOR_AUTHENTICATION_CODE"));
  expect([twoFactor.code, twoFactor.trustPeriod]).toEqual(["", 7]);
});

test("who leaves the second step gives up the login, and a late answer doesn't complete the next", async () => {
  const pages = watchPages();
  const logIn = () => {
    session.loginWithCredentials("ann", "secret");
    backend.answer("LOGIN", { auth_token: "token", user_id: 7, authentication_status: 4 });
  };
  logIn();
  const view = openTwoFactorPage();
  type("123456");
  fireEvent.click(button(`${twoFactorTexts}.ACTION_CONFIRM`));
  // Discards the login and code requests, so that the next check sees just the logout.
  sent();
  await act(() => pages.close());
  // Unmounting runs the page's cleanup, which empties the code and returns the form to "initial".
  view.unmount();
  expect([sent(), twoFactor.code, twoFactor.formState]).toEqual([["logout"], "", "initial"]);
  backend.answer("LOGOUT");
  logIn();
  // This answers the code of the first login while the second one waits for its own. Taking it for
  // the second would log the player in without a code.
  backend.answer("APPLY_TWO_FACTOR_AUTHENTICATION_CODE");
  expect(session.isLoggedIn).toBe(false);
});

test("a code by SMS comes back without blanks, and another one can be had after a while", async () => {
  setTexts({ SMS: { EXPIRE_TIME: "in{seconds} s" } });
  // With no phone given, the resend below has to use the command that takes a username.
  const place = { username: "ann" };
  renderWith(
    [session, sms],
    <SmsConfirmPage name="SmsConfirmPage" arguments={place} close={close} />,
  );
  type("  ");
  expect(button("SMS.CONFIRM_BTN")).toHaveProperty("disabled", true);
  // The Arabic digit ١ becomes 1 and the outer blanks go, but the letter stays, since this code
  // isn't numeric: "12a".
  type(" ١2a ");
  fireEvent.click(button("SMS.CONFIRM_BTN"));
  expect(close).toHaveBeenCalledWith("12a");

  await pass(29_000);
  screen.getByText("in 1 s");
  // The 30th second ends the wait and makes the resend text available; tapping it starts again
  // from 30.
  await pass(1000);
  fireEvent.click(screen.getByText("SMS.RESEND_TEXT"));
  expect(sent()).toEqual(["send_verification_code_with_username"]);
  screen.getByText("in 30 s");
});

test.each(["+4915110", "4915110"])("a code for %s goes to a number with one plus", (phone) => {
  setTexts({ SMS: { VERIFICATION_DESCRIPTION: "To {number}" } });
  renderWith(
    [session, sms],
    <SmsConfirmPage name="SmsConfirmPage" arguments={{ phone }} close={close} />,
  );
  screen.getByText("To +4915110");
});

test("a code is sent once in a while, unless the last one failed or went to another phone", async () => {
  let ticket: number | undefined;
  vi.spyOn(navigator, "isReady").mockReturnValue(true);
  // No page opens. The ticket in the action's parameters is kept instead, because `settlePage`
  // needs it to deliver a result.
  vi.spyOn(navigator, "dispatch").mockImplementation((action) => {
    if (typeof action === "object")
      ticket = (action.payload as { params: RouteParams }).params.ticket;
  });
  const ask = async (phone: string) => {
    // Not awaited yet: the promise waits for the page's result, which the next line supplies.
    const code = sms.askForVerificationCode(phone, 1);
    settlePage(ticket, "123");
    return [await code, sent().length];
  };
  // Each pair holds the code and the number of requests. Phone "1" gets one request and then none
  // during the wait; phone "2" gets its own at once, and another after the refusal.
  expect(await ask("1")).toEqual(["123", 1]);
  backend.answer("ASKING_FOR_SMS");
  expect(await ask("1")).toEqual(["123", 0]);
  expect(await ask("2")).toEqual(["123", 1]);
  backend.refuse("ASKING_FOR_SMS");
  expect(await ask("2")).toEqual(["123", 1]);

  backend.answer("ASKING_FOR_SMS");
  await pass(30_000);
  // A code that verifies a phone number isn't valid for anything else.
  sms.startCountdown();
  // The countdown is running and the phone is the same, yet a request has to go out.
  expect(await ask("2")).toEqual(["123", 1]);
});
