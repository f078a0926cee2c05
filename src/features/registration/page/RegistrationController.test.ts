/*
 * Drives the registration controller, together with the account opening it hands its commands to,
 * through the taps, links and answers that a player may meet, and looks at the form, the sent
 * commands, the alerts and the login calls. The helper `open` builds a mounted form and `register`
 * takes it as far as the sent command; from there a test plays the backend and the session by
 * hand. Site config, brand, partner config, location and user id go in through module-level
 * setters, so a test that needs other values has to set them before the step that reads them.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { Backend } from "@/core/backend/Backend";
import { defaultPartnerConfig, setPartnerConfig } from "@/core/backend/PartnerConfig";
import type { JsonObject } from "@/core/backend/protocol";
import { unconfirmedOrders } from "@/core/backend/unconfirmedOrders";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import type { PhoneFieldState } from "@/core/forms/PhoneFieldState";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { setGeoData } from "@/core/session/geo";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { faultTest } from "~tests/faultTest";
import { watchPages } from "~tests/watchPages";
import { AccountOpening } from "../account/AccountOpening";
import type { RegistrationCheck } from "./RegistrationCheck";
import { RegistrationController } from "./RegistrationController";

const notEmpty = [{ function: "notEmpty" }];
/**
 * Returns a list, since an entry of `fields` is itself a list of descriptors; the result can stand
 * beside the bare `[{ ... }]` entries below.
 */
const string = (key: string, more: JsonObject = {}) => [{ type: "string", keys: [key], ...more }];
/**
 * Two steps, so it takes two taps to send. The required email is on the first one, which lets a
 * tap on the last step find a mistake further back.
 */
const registration = [
  { fields: [string("email", { validators: notEmpty }), string("username")] },
  {
    fields: [
      string("city"),
      [{ type: "password", keys: ["password"], confirmEnable: false }],
      [{ type: "checkBox", keys: ["subscribe_to_email"] }],
      string("btag", { hide: true }),
      string("promo_code", { hide: true, initValue: "WELCOME" }),
      string("partner_client_category_id", { hide: true }),
    ],
  },
];

/**
 * The login calls are only recorded. A login therefore never ends by itself: a test ends it with
 * `enter`.
 */
class Session extends ChangeNotifier {
  isLoading = false;
  readonly expectNewcomer = vi.fn();
  readonly loginWithCredentials = vi.fn();

  enter(userId: string) {
    // The id has to change before the listeners run, or they would still read the former user.
    setCurrentUserId(userId);
    this.notify();
  }
}

/**
 * What the player does before their country becomes known. The result is `unknown` because one
 * case returns the promise of `goOn`, which the test awaits, and others return nothing.
 */
type Touch = (opened: {
  controller: RegistrationController;
  fill: (values: Readonly<Record<string, string>>) => void;
  phone: PhoneFieldState;
}) => unknown;

/**
 * Whatever `open` has started, so that it also ends when an expectation fails halfway. Many tests
 * dispose their controller themselves, so `dispose` has to bear a second call.
 */
const living: ChangeNotifier[] = [];
/**
 * Without a result it returns `undefined`, which the controller turns into false: the player has
 * given up. The forms that get as far as sending have no phone field, so they need no code.
 */
const askForCode = vi.fn<() => Promise<string | undefined>>();

/**
 * Each call gets a new phone unless the caller passes one, so stored preferences are shared only
 * on purpose.
 */
function open(
  backend: Backend = new FakeBackend(),
  checks: readonly RegistrationCheck[] = [],
  { preferences } = new FakePhone(),
) {
  const session = new Session();
  const sms = { askForVerificationCode: askForCode };
  const account = new AccountOpening(backend, session, preferences);
  account.start();
  const controller = new RegistrationController(backend, account, sms, () => undefined, checks);
  living.push(account, controller);
  // The form exists from here on. A test that calls `initForm` again with another object thus
  // fills in the existing form instead of parsing a new one.
  controller.initForm({});
  const fill = (values: Readonly<Record<string, string>>) => {
    // A key without a field in the form is skipped silently, so a misspelt one shows up only in a
    // later expectation.
    for (const [key, value] of Object.entries(values)) controller.form?.find(key)?.setValue(value);
  };
  return { controller, session, fill };
}

async function register(backend: FakeBackend) {
  const opened = open(backend);
  opened.fill({ email: "anna@post.example", password: "Password1" });
  // Goes from step 0 to step 1; the next call checks both steps and sends. The first has to be
  // awaited: while its checks run the controller is busy, and a second tap would be ignored.
  await opened.controller.goOn();
  await opened.controller.goOn();
  return opened;
}

beforeEach(() => {
  // Has to be set before `open`, because `initForm` parses the form from it at once. Tests with
  // other fields replace the whole config first.
  setSiteConfigJson({ registration, features: { reg_2_dep_alert: { deposit: true } } });
  askForCode.mockReset();
});

afterEach(() => {
  // `splice(0)` empties the list as it hands it over, so the next test starts with none.
  for (const one of living.splice(0)) one.dispose();
});

test("a refused step leads to its first wrong field, and from the last step also further back", async () => {
  const { controller, fill } = open();
  await controller.goOn();
  expect([controller.stepIndex, controller.wanted?.field]).toEqual([
    0,
    controller.form?.find("email"),
  ]);
  fill({ email: "anna@post.example" });
  await controller.goOn();
  expect(controller.stepIndex).toBe(1);
  fill({ email: "" });
  // The last step judges the fields of all steps. The emptied email is the first wrong one, and
  // `showField` looks up its step, so the index falls from 1 to 0.
  await controller.goOn();
  expect(controller.stepIndex).toBe(0);
  controller.dispose();
});

test("the login from before stays away from whoever fills in the form, not from who looks at it", () => {
  const { controller, session, fill } = open();
  // Focuses the empty email without giving it a value. The newcomer is only expected once a field
  // holds a value that the player has chosen.
  controller.showWrongField();
  expect(session.expectNewcomer).not.toHaveBeenCalled();
  fill({ email: "a" });
  expect(session.expectNewcomer).toHaveBeenCalled();
  controller.dispose();
});

test("a new player is logged in with what they typed, and welcomed once they are in", async () => {
  const backend = new FakeBackend();
  const pages = watchPages();
  const { controller, session } = await register(backend);
  const [command] = backend.takeSent();
  expect(command).toMatchObject({
    command: "register_user",
    params: { user_info: { email: "anna@post.example", password: "Password1" } },
  });
  backend.answer("REGISTRATION", { details: { uid: 7 } });
  // Only the credentials matter here; the third argument is looked at in the test about the
  // national eID.
  expect(session.loginWithCredentials.mock.lastCall?.slice(0, 2)).toEqual([
    "anna@post.example",
    "Password1",
  ]);
  // The answer alone opens no page. The welcome has to wait until the session reports the user,
  // whose id is the `uid` of the answer as a string.
  expect(pages.opened).toEqual([]);
  session.enter("7");
  expect(pages.opened.map(({ name }) => name)).toEqual(["RegistrationSuccessScreen"]);
  controller.dispose();
});

test("a player whose login fails learns that the account is open", async () => {
  const backend = new FakeBackend();
  const { controller, session } = await register(backend);
  // Plays a login that is running when the answer comes and ends without a user. The flag falls
  // before the notification, so listeners find the login over.
  session.isLoading = true;
  backend.answer("REGISTRATION", { details: { uid: 7 } });
  session.isLoading = false;
  session.enter("");
  expect(alertQueue.alerts.map(({ title }) => title)).toEqual([
    "REGISTRATION.REGISTRATION_SUCCESS.LOG_IN_TITLE",
  ]);
  controller.dispose();
});

test("one whose address has to be proven first isn't logged in", async () => {
  setPartnerConfig({ ...defaultPartnerConfig, verificationChannelTypes: [2] });
  const backend = new FakeBackend();
  const { controller, session } = await register(backend);
  backend.answer("REGISTRATION", { details: { uid: 7 } });
  expect(session.loginWithCredentials).not.toHaveBeenCalled();
  expect(alertQueue.alerts[0]?.title).toContain("EMAIL_VERIFY_TITLE");
  controller.dispose();
});

// The same code can lead to different alerts, depending on the brand: the first two brands treat
// 1118 and 1119 the other way round. `undefined` means no alert, because that brand marks the
// email field instead.
test.each([
  ["rivolo", "1119", "REGISTRATION.DUPLICATE_ERROR_ALERT.TITLE"],
  ["rivolo", "1118", "taken"],
  ["nolbertiva_pl", "1118", "REGISTRATION.DUPLICATE_ERROR_ALERT.TITLE"],
  ["nolbertiva_pl", "1119", "taken"],
  ["torbelan_de", "1118", undefined],
])("%s refused with %s: %s", async (brand, code, title) => {
  setCurrentFlavor(brand);
  setSiteConfigJson({ registration, features: { reset_password: { sms: { enabled: true } } } });
  const backend = new FakeBackend();
  const { controller } = await register(backend);
  backend.refuse("REGISTRATION", code, "taken");
  expect(alertQueue.alerts[0]?.title).toBe(title);
  const email = controller.form?.find("email");
  // Without an alert, the player is taken back to the field on the step before.
  const isAtField = controller.stepIndex === 0 && email?.error?.key === "taken";
  expect(isAtField).toBe(title === undefined);
  // The refusal has to end the sending, or the button would stay busy and the player couldn't try
  // again.
  expect(controller.isBusy).toBe(false);
  controller.dispose();
});

test("typed values survive a remount of the page, but not its end", async () => {
  const backend = new FakeBackend();
  const { controller, session, fill } = open(backend);
  // One object for both mounts: `initForm` compares by identity, and takes the same object for the
  // same visit.
  const prefilled = { username: "anna" };
  controller.initForm(prefilled);
  fill({ email: "anna@post.example" });
  controller.leaveForm();
  // Cancels the timer that `leaveForm` has just started. Advancing the clock by 0 ms would
  // otherwise run it and drop the form.
  controller.initForm(prefilled);
  await vi.advanceTimersByTimeAsync(0);
  expect(controller.form?.find("email")?.value).toBe("anna@post.example");
  fill({ password: "Password1" });
  await controller.goOn();
  await controller.goOn();
  controller.leaveForm();
  await vi.advanceTimersByTimeAsync(0);
  // A player who comes back in the meantime finds the form that is being sent.
  expect(controller.form).toBeDefined();
  // The form was already left, but kept because the account was being opened. The answer ends
  // that, and the account's notification makes the controller drop it.
  backend.answer("REGISTRATION", { details: { uid: 7 } });
  expect(controller.form).toBeUndefined();
  expect(session.loginWithCredentials).toHaveBeenCalledOnce();
  controller.dispose();
});

test("a link that comes while the player fills in the form fills in the rest", async () => {
  const { controller, fill } = open();
  controller.initForm({ btag: "partner7" });
  fill({ email: "anna@post.example" });
  await controller.goOn();
  controller.leaveForm();
  // Another object, so the open form is prefilled again, but only from the current step, 1. The
  // email and username of step 0 stay as they are, while the city and the hidden tag on step 1
  // take the new values.
  controller.initForm({
    email: "other@post.example",
    username: "other",
    city: "Lima",
    btag: "partner8",
  });
  await vi.advanceTimersByTimeAsync(0);
  // The step before isn't prefilled: the player wouldn't read it again.
  expect([controller.stepIndex, Object.fromEntries(controller.form!.collectValues())]).toEqual([
    1,
    {
      email: "anna@post.example",
      city: "Lima",
      btag: "partner8",
      promo_code: "WELCOME",
      subscribe_to_email: false,
    },
  ]);
  controller.dispose();
});

test("an account can have the currencies of the session, also in a form from before it", () => {
  const currency = { type: "currency", keys: ["currency_name"] };
  setSiteConfigJson({ registration: [{ fields: [[currency]] }] });
  const backend = new FakeBackend();
  const { controller, fill } = open(backend);
  const connect = (...regCurns: readonly string[]) => {
    setPartnerConfig({ ...defaultPartnerConfig, regCurns });
    // The new list is set before this, so that whoever reacts to the connection already reads it.
    backend.reconnect();
    return controller.form?.find("currency_name")?.value;
  };
  // The former currency was the default, and not the player's choice.
  expect(connect("TRY", "EUR", "USD")).toBe("TRY");
  fill({ currency_name: "EUR" });
  expect(connect("TRY", "EUR")).toBe("EUR");
  // EUR was the player's choice, but is no longer on offer, so the first currency of the list
  // takes its place.
  expect(connect("TRY", "USD")).toBe("TRY");
  controller.dispose();
});

test("retries a failed check before reporting missing fields", async () => {
  let hasFailed = true;
  // Has only the one required method and the one under test; the controller skips the others.
  const check: RegistrationCheck = {
    addListener: () => () => undefined,
    repeat: () => hasFailed,
  };
  const { controller } = open(new FakeBackend(), [check]);
  await controller.goOn();
  controller.showWrongField();
  // The email is empty, so either call would have pointed to it if the repeated check didn't end
  // both early.
  expect(controller.wanted).toBeUndefined();
  hasFailed = false;
  await controller.goOn();
  expect(controller.wanted?.field).toBe(controller.form?.find("email"));
  controller.dispose();
});

test("a login ends the doubt about a registration, also after a new start", async () => {
  const phone = new FakePhone();
  // The same preferences go to each `open` below, so what is known about an unanswered
  // registration outlives the controller that sent it.
  unconfirmedOrders.keepIn(phone.preferences);
  const tryToRegister = async (backend: FakeBackend) => {
    const opened = open(backend, [], phone);
    opened.fill({ email: "anna@post.example", password: "Password1" });
    await opened.controller.goOn();
    await opened.controller.goOn();
    return { ...opened, isSent: backend.takeSent().length > 0 };
  };
  const [first, second, third] = [new FakeBackend(), new FakeBackend(), new FakeBackend()];
  expect((await tryToRegister(first)).isSent).toBe(true);
  // The connection is renewed without an answer to the command, so it stays open whether the
  // account exists. That's why the second attempt sends nothing.
  first.reconnect();
  const { isSent, session } = await tryToRegister(second);
  expect(isSent).toBe(false);
  session.enter("7");
  session.enter("");
  expect((await tryToRegister(third)).isSent).toBe(true);
});

test("while checks run, the player can go back; what they change then is not sent", async () => {
  const backend = new FakeBackend();
  // Replaced each time `letPass` runs. That happens within the call to `goOn`, before its first
  // wait, so a test can decide as soon as the call has returned.
  let decide = (_isRight: boolean) => {};
  const check: RegistrationCheck = {
    addListener: () => () => undefined,
    letPass: () => new Promise<boolean>((resolve) => (decide = resolve)),
    proofs: { mapping_verification_code: "17" },
  };
  const { controller, fill } = open(backend, [check]);
  const press = async (answer: boolean) => {
    const end = controller.goOn();
    // Ignored, because the first tap has already made the controller busy. If it ran the check
    // again, `decide` would belong to the second promise and the first tap would never end.
    controller.goOn();
    fill({ email: "other@post.example" });
    decide(answer);
    await end;
  };
  fill({ email: "anna@post.example", password: "Password1" });
  await press(false);
  expect(controller.stepIndex).toBe(0);
  await press(true);
  const left = controller.goOn();
  // Going back withdraws the tap. Its check still resolves with true, but `goOn` then sees that
  // the tap is no longer the current one, and neither moves on nor sends.
  expect(controller.goBack()).toBe(true);
  decide(true);
  await left;
  expect([controller.stepIndex, backend.takeSent()]).toEqual([0, []]);
  await press(true);
  // `press` types the other address again after the tap. The command must hold this one, since the
  // values are collected before the checks start.
  fill({ email: "anna@post.example" });
  await press(true);
  expect(backend.takeSent()).toMatchObject([
    { params: { user_info: { email: "anna@post.example", mapping_verification_code: "17" } } },
  ]);
  controller.dispose();
});

test.each([
  ["has its word, and needn't go there to log in", "proof", true],
  ["but gave up there still has to", "", false],
])("a newcomer who was at the national eID %s", async (_, mitid_code, isProven) => {
  const backend = new FakeBackend();
  const { controller, session, fill } = open(backend);
  // The form has no field for the code. The controller keeps it and adds it to the command when
  // sending; only `undefined` leaves it out.
  controller.initForm({ mitid_code });
  fill({ email: "anna@post.example", password: "Password1" });
  await controller.goOn();
  await controller.goOn();
  expect(backend.takeSent()).toMatchObject([{ params: { user_info: { mitid_code } } }]);
  backend.answer("REGISTRATION", { details: { uid: 7 } });
  expect(session.loginWithCredentials.mock.lastCall?.[2]).toMatchObject({ isProven });
  controller.dispose();
});

test("a link fills in what the player reads before it's sent, and agrees to nothing", () => {
  const { controller } = open();
  controller.initForm({
    email: "anna@post.example",
    password: "known1",
    subscribe_to_email: "true",
    btag: "partner7",
    promo_code: "OTHER",
    partner_client_category_id: "3",
    site_id: "9",
  });
  // The password, the category and the site id are missing: a link can't set the first two here,
  // and the third has no field. The checkbox keeps its own value despite the "true".
  const values = Object.fromEntries(controller.form!.collectValues());
  expect(values).toEqual({
    email: "anna@post.example",
    subscribe_to_email: false,
    // The affiliate tag comes from the link, but not the promo code: the site's form has one already.
    btag: "partner7",
    promo_code: "WELCOME",
  });
  controller.dispose();
});

test.each([
  ["+48 600 700 800", "PL", "48600700800"],
  [" 48600700800", "PL", "48600700800"],
  ["0048600700800", "PL", "48600700800"],
  ["600700800", "PL", "48600700800"],
  // With Armenia's country code it would be another number.
  ["+48600700800", "AM", undefined],
])(
  "a link's phone number %j arrives whole in %s, whatever stands first",
  (phone, country, sent) => {
    // Armenia comes first, and the phone field stands before the country field. The link's country
    // has to count before its number is read, or 600700800 would not become 48600700800.
    const in_countries = ["AM", "PL"];
    const entries = [
      { type: "phone", keys: ["phone"] },
      { type: "country", keys: ["country_code"], in_countries, updatePhoneSettings: true },
    ];
    setSiteConfigJson({ registration: [{ fields: [entries] }] });
    const { controller } = open();
    controller.initForm({ phone, country_code: country });
    expect(controller.form?.collectValues().get("phone") || undefined).toBe(sent);
    controller.dispose();
  },
);

// Each form starts with Armenia and +374, then learns that the player is in Poland. What the
// player has touched before decides how much of that may still change; a chosen calling code, for
// example, stays +995 while the country becomes PL.
test.each<[what: string, multi_country: boolean, touch: Touch, country: string, prefix: string]>([
  ["is chosen", false, () => undefined, "PL", "+48"],
  ["is chosen", true, () => undefined, "PL", "+48"],
  ["changes no choice", false, ({ fill }) => fill({ country_code: "GE" }), "GE", "+995"],
  ["leaves a number its code", false, ({ fill }) => fill({ phone: "77123456" }), "AM", "+374"],
  ["leaves a chosen code", true, ({ phone }) => phone.chooseCountry("GE"), "PL", "+995"],
  ["changes no step before", false, ({ controller }) => controller.goOn(), "AM", "+374"],
])(
  "the player's country, known late, %s (code of the player's choice: %s)",
  async (_, multi_country, touch, country, prefix) => {
    const in_countries = ["AM", "GE", "PL"];
    const entries = [
      { type: "phone", keys: ["phone"], multi_country },
      {
        type: "country",
        keys: ["country_code"],
        in_countries,
        updatePhoneSettings: !multi_country,
      },
    ];
    // The second step makes the first one not the last, so `goOn` in the last case moves on
    // instead of registering.
    setSiteConfigJson({ registration: [{ fields: [entries] }, { fields: [string("city")] }] });
    const { controller, fill } = open();
    const phone = controller.form?.find("phone") as PhoneFieldState;
    expect(phone.prefix).toBe("+374");
    await touch({ controller, fill, phone });
    setGeoData({ countryCode: "pl", isUserFromEu: true, details: {} });
    expect([controller.form?.find("country_code")?.value, phone.prefix]).toEqual([country, prefix]);
    controller.dispose();
  },
);

test("retries loading the provinces while the form is open", async () => {
  setCurrentFlavor("torbelan_de");
  const province = { type: "dropDown", keys: ["province"], emptyInit: true };
  setSiteConfigJson({ registration: [{ fields: [[province]] }] });
  const backend = new FakeBackend();
  const { controller } = open(backend);
  const countRequests = () => backend.takeSent().length;
  backend.fail("GET_CHILD_REGIONS");
  // Counts the request that has just failed. It isn't repeated at once: the next one is sent
  // within the five seconds below.
  expect(countRequests()).toBe(1);
  await vi.advanceTimersByTimeAsync(5000);
  expect(countRequests()).toBe(1);
  backend.answer("GET_CHILD_REGIONS", { details: [{ Alpha2Code: "BE", Name: "Berlin" }] });
  expect(controller.form?.find("province")?.options).toEqual([
    { value: "DE-BE", trCode: "Berlin" },
  ]);
  controller.dispose();
});

test("whatever goes wrong, one account is opened", async () => {
  await faultTest({
    command: "register_user",
    async start(backend) {
      const { controller, session, fill } = open(backend);
      fill({ email: "anna@post.example", password: "Password1" });
      // Leaves the form on its last step, so that a tap is an attempt to register.
      await controller.goOn();
      return {
        tap: () => void controller.goOn(),
        isToldDone: () => session.loginWithCredentials.mock.calls.length > 0,
        dispose: () => controller.dispose(),
      };
    },
    countDone: (world) =>
      [...world.players.keys()].filter((name) => name.startsWith("anna")).length,
  });
});
